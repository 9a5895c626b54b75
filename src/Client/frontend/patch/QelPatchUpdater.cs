namespace Client;

/// <summary>
/// Brings the game's files up to the patch server's before the title is shown. Every decision is the player's, on the patcher's own screen;
/// without a server the game goes on with the files it has.
/// </summary>
public sealed partial class QelPatchUpdater : Component
{
    const float DownloadPause = 1.5f;   // before a file that broke off is tried again
    const int LongestNotes = 600;   // of a new version; six lines are shown

    QelPatchConfig _cfg = new();
    QelAssetCatalog _catalog = null!;
    string _effectiveBaseUrl = "";
    bool _hasLocalBundles, _isOver;

    bool MayPlayOffline => _hasLocalBundles && _cfg.allowOfflineFallback;

    string PlatformUrl => $"{_effectiveBaseUrl}/{CurrentPlatformKey}";

    /// <summary>Ends when the game may go on; tells so once, also after an error, and takes its screen away.</summary>
    public IEnumerator<Wait> RunStartupPatchCheck(Action onReadyToStart)
    {
        yield return Wait.For(Routines.Start(this, BringUpToDate()));
        Destroy(Node);
        onReadyToStart();
    }

    IEnumerator<Wait> BringUpToDate()
    {
        _cfg = LoadConfig();
        _effectiveBaseUrl = ResolveEffectiveBaseUrl(_cfg);
        _catalog = QelDatabase.Instance.Catalog;
        _hasLocalBundles = !_catalog.UsesBundles || _catalog.HasAnyBundleManifest();
        yield return Wait.For(QelServerRates.FetchFromEither(_cfg, _cfg.connectTimeoutSec));
        if (!_cfg.enabled || (_hasLocalBundles && IsPlaceholderOrEmptyUrl(_effectiveBaseUrl)))
        {
            Log.Info($"[QelPatchUpdater] Local assets ready (platform={SystemCalls.Platform}, baseUrl='{_effectiveBaseUrl}'). "
                + "Skipping network patch.");
            yield break;
        }
        BuildPatcherUi();
        while (!_isOver) yield return Wait.For(CheckOnce());
    }

    /// <summary>Asks for the server's list and follows it. What the player decides then ends the run or leads back to here.</summary>
    IEnumerator<Wait> CheckOnce()
    {
        _pendingDownloadUrl = "";
        SetActionsVisible(false, false, false, "Thử lại", "Bỏ qua");
        if (IsPlaceholderOrEmptyUrl(_effectiveBaseUrl))
        {
            SetProgress(0);
            yield return Wait.For(Ask("Chưa cấu hình địa chỉ máy chủ VPS tải tài nguyên.",
                $"Nhập URL VPS của bạn (vd: {_cfg.examplePatchUrl}) rồi nhấn Kết nối.\nThư mục lưu cục bộ: {QelAssetCatalog.PersistentBundleRootDir}",
                "Kết nối & Tải", MayPlayOffline ? "Vào ngoại tuyến" : null));
            yield break;
        }

        string manifestUrl = $"{PlatformUrl}/patch_manifest.json?t={new DateTimeOffset(Clock.UtcNow, TimeSpan.Zero).ToUnixTimeSeconds()}";
        SetProgress(0.02f);
        SetStatus("Đang kiểm tra phiên bản & danh sách cập nhật từ máy chủ...", $"Máy chủ: {PlatformUrl}/");
        yield return Wait.For(FetchManifestCoroutine(manifestUrl, _cfg.connectTimeoutSec));
        if (_manifest == null && MayPlayOffline)
        {
            Log.Warn($"[QelPatchUpdater] VPS unreachable ({_fetchError}); continuing with verified local bundles.");
            _isOver = true;
        }
        else if (_manifest == null)
        {
            SetProgress(0);
            yield return Wait.For(Ask("Không thể kết nối máy chủ cập nhật VPS.",
                $"Chi tiết: {_fetchError}\nURL: {manifestUrl}\nKiểm tra kết nối mạng hoặc địa chỉ VPS rồi nhấn Thử lại.",
                "Thử lại", _hasLocalBundles ? "Bỏ qua" : null));
        }
        else if (_manifest.minClientVersion.Length > 0 && CompareSemVer(SystemCalls.Version, _manifest.minClientVersion) < 0)
            yield return Wait.For(DemandNewClient(_manifest));
        else
            yield return Wait.For(Follow(_manifest));
    }

    /// <summary>This client may not go on: its button leads to the new one, and nothing leads past it.</summary>
    IEnumerator<Wait> DemandNewClient(QelPatchManifest manifest)
    {
        _pendingDownloadUrl = manifest.clientDownloadUrl.Length > 0 ? manifest.clientDownloadUrl : GetFallbackClientDownloadUrl();
        SetProgress(0);
        SetStatus($"Đã có phiên bản ứng dụng mới (v{manifest.minClientVersion})!",
            $"Phiên bản hiện tại: v{SystemCalls.Version}\n{PlayerText.Cut(manifest.releaseNotes, LongestNotes, "...")}\n"
                + "Vui lòng tải và cài bản mới từ máy chủ VPS.");
        SetActionsVisible(_pendingDownloadUrl.Length > 0, false, false, "Tải bản cài đặt mới", "");
        yield return Wait.For(WaitForUserAction());
    }

    IEnumerator<Wait> Follow(QelPatchManifest manifest)
    {
        var state = LoadLocalState();
        var queue = FindOutdated(manifest, state);
        long total = queue.Sum(file => Math.Max(0, file.Entry.size));
        UpdateVersionFooter(manifest.patchVersion);
        _catalog.LetGoOfFiles();
        CleanupObsoleteFiles(manifest, state);

        long done = 0;
        _speed = 0;
        for (int i = 0; i < queue.Count; i++)
        {
            var (entry, path) = queue[i];
            yield return Wait.For(DownloadWithRetries(new(entry, path, $"{i + 1}/{queue.Count}", (i + 1f) / queue.Count, done, total)));
            if (_lastErr != null)
            {
                yield return Wait.For(Ask($"Tải thất bại tệp: {entry.path}",
                    $"Lỗi: {_lastErr}\nTiến độ đã tải được lưu lại tự động — nhấn Thử lại để tải tiếp (Resume).",
                    "Tiếp tục tải (Resume)", MayPlayOffline ? "Vào ngoại tuyến" : null));
                yield break;
            }
            done += Math.Max(0, entry.size);
            UpsertLocalVerified(state, entry);
            SaveLocalState(state);
        }

        state.patchVersion = manifest.patchVersion;
        SaveLocalState(state);
        if (queue.Count > 0) Log.Info($"[QelPatchUpdater] Patch v{manifest.patchVersion} verified cleanly ({queue.Count} file(s) downloaded).");
        yield return Wait.For(OptimizeEssentialFastBootBundlesCoroutine());
        _catalog.ResetAfterPatchUpdate();
        SetProgress(1);
        if (queue.Count > 0) SetStatus("Cập nhật hoàn tất 100%!", "Đang tải dữ liệu trò chơi...");
        else SetStatus("Tài nguyên đã ở phiên bản mới nhất!", "Đang khởi động thế giới Qel Vosk 3D...");
        yield return queue.Count > 0 ? Wait.Real(0.25f) : Wait.Frame;
        _isOver = true;
    }

    IEnumerator<Wait> DownloadWithRetries(Transfer file)
    {
        int attempts = Math.Max(1, _cfg.maxRetriesPerFile);
        for (int attempt = 1; ; attempt++)
        {
            yield return Wait.For(DownloadAndVerifyFileCoroutine(file));
            if (_lastErr == null || attempt == attempts) yield break;
            SetStatus($"Kết nối gián đoạn — thử tải lại ({attempt}/{attempts}): {file.Entry.path}", _lastErr);
            yield return Wait.Real(DownloadPause);
        }
    }

    /// <summary>Shows why the run cannot go on. The first button tries again, at the address in the box; the second one, if any, plays on.</summary>
    IEnumerator<Wait> Ask(string status, string detail, string again, string? goOn)
    {
        SetStatus(status, detail);
        SetActionsVisible(true, goOn != null, true, again, goOn ?? "");
        yield return Wait.For(WaitForUserAction());
        if (_skipClicked) _isOver = true;
        else ApplyUrlInputIfEdited();
    }
}

#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "data/version_helper.h"

namespace ZQ {

// The older way to update, which developers still start: fetches what the server's list "UpdateFile.txt" names with
// another digest than the local list, and takes note of each file at once. It ends with its object.
class FileListUpdate : public std::enable_shared_from_this<FileListUpdate> {
public:
    explicit FileListUpdate(std::string serverResUrl) : _serverResUrl(std::move(serverResUrl)) {}
    void Start();

private:
    void ReadServerList(const std::string& text);
    void ReadLocalList();
    void DownloadNextFile();
    bool Store(const std::string& path, const std::string& bytes);
    void Finish() const;

    const std::string _serverResUrl;  // its last piece is the version
    VersionFiles _allUpdatedSinceBigDic;
    std::vector<std::string> _needDownFilesList;
    std::map<std::string, std::string> _localUpdatedMD5Dic;  // by path
};

}  // namespace ZQ

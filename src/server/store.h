#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace ZQ::Server {

// The file in which the server remembers: one row of JSON for each kind and owner. A call that the file fails throws a
// std::runtime_error, which ends the World's transaction.
class Store {
public:
    struct Change {
        std::string_view kind;
        std::string owner;
        std::string json;  // empty: the row goes
    };
    struct Failure {
        enum class Reason { InUse, Damaged, Newer, Unwritable } reason;
        std::string file;
        std::string Text() const;  // for the log
    };

    static std::string Path();  // below the setting "serverHome", else in the user's data folder
    // For this server alone. A file that it cannot use stays as it is.
    static std::unique_ptr<Store> Open(const std::string& file, std::optional<Failure>& failure);
    static Failure::Reason ReasonOf(const std::runtime_error& error);
    ~Store();

    std::optional<std::string> Read(std::string_view kind, const std::string& owner);
    void ReadAll(std::string_view kind, const std::function<void(std::string owner, std::string json)>& take);
    void Write(const std::vector<Change>& changes);  // all or none

private:
    struct File;
    explicit Store(std::unique_ptr<File> file);

    const std::unique_ptr<File> _file;
};

}  // namespace ZQ::Server

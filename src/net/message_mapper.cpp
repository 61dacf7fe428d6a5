/*
 * Turns records into JSON text and back through the types that a Route describes. In requests and
 * pushes only the members listed in route.sealed are enciphered, whereas a reply is enciphered
 * whole and wrapped in a "msg" member. Write and Read do the shared work; the public functions
 * choose the record and the EncryptionConfig switch, and the writer and reader of one kind must
 * agree on both.
 */
#include "net/message_mapper.h"

#include <boost/json.hpp>
#include <functional>

#include "base/json.h"
#include "base/setting.h"
#include "base/text.h"
#include "net/aes128_helper.h"
#include "net/encryption_config.h"
#include "net/registry.h"

namespace ZQ {
namespace json = boost::json;

// The setting is read on the first call and kept, so a later change of it has no effect in this
// run.
const std::string& EncryptionConfig::GUESS_KEY() {
    static const std::string key = Setting("pomeloKey", "toytable2024");
    return key;
}

namespace {

json::string Sealed(std::string_view text) {
    return json::string(AES128Helper::Encrypt(text, EncryptionConfig::GUESS_KEY()));
}

// JSON cannot carry anything else: passed on, damaged text would make whole messages unreadable to others.
bool IsUtf8(std::string_view text) {
    for (std::size_t position = 0; position < text.size();) {
        const std::size_t begin = position;
        // A genuine U+FFFD takes three bytes in UTF-8. The same character after a step of a single
        // byte therefore stands for a broken sequence.
        if (NextCharacter(text, position) == 0xFFFD && position - begin == 1) return false;
    }
    return true;
}

// The value is replaced only after both checks, so a failure leaves it as it came.
bool Unseal(json::value& value) {
    if (!value.is_string()) return false;
    const auto text = AES128Helper::Decrypt(std::string_view(value.get_string()), EncryptionConfig::GUESS_KEY());
    if (!text || !IsUtf8(*text)) return false;
    value = json::string(*text);
    return true;
}

// Absent texts are sealed as empty ones.
bool Seal(json::value& value) {
    value = Sealed(value.is_string() ? std::string_view(value.get_string()) : std::string_view());
    return true;
}

// A body that is no object, or lacks the member, counts as a failure.
bool ChangeMember(json::value& record, std::string_view member, bool (*change)(json::value&)) {
    json::value* value = record.is_object() ? record.get_object().if_contains(member) : nullptr;
    return value && change(*value);
}

// Paths are "member", or "list.member" for that member of every element; a list may be missing.
bool ChangeSealed(json::value& body, const Route& route, bool (*change)(json::value&), std::string& error) {
    for (const std::string_view path : route.sealed) {
        // "list.text" is cut into the list "list" and the member "text" of its elements; a path
        // without a point names a member of the body itself.
        const auto point = path.find('.');
        bool changed = true;
        if (point == path.npos) {
            changed = ChangeMember(body, path, change);
        } else if (json::value* list =
                       body.is_object() ? body.get_object().if_contains(path.substr(0, point)) : nullptr;
                   list && !list->is_null()) {
            // A missing or null list has been passed over by now, but any other value that is no
            // array fails. After the first element that fails, the rest stay unchanged.
            changed = list->is_array();
            if (changed)
                for (json::value& element : list->get_array())
                    changed = changed && ChangeMember(element, path.substr(point + 1), change);
        }
        if (!changed) return error = Str("cannot decipher ", path), false;
    }
    return true;
}

std::string Write(const Route& route, const RecordType& record, const void* message, bool seal, bool named) {
    json::value fields;
    std::string error;
    ToJson(record.type(), message, fields);
    if (seal) ChangeSealed(fields, route, Seal, error);
    if (!named) return JsonText(fields);
    json::object body{{"InterfaceName", route.name}};
    // InterfaceName is already in the body, and emplace does not overwrite, so a record's own
    // member of that name would be left out.
    for (auto& member : fields.get_object()) body.emplace(member.key(), std::move(member.value()));
    return JsonText(body);
}

std::shared_ptr<void> Read(const Route& route, const RecordType& record, std::string_view text, bool sealed,
                           std::string& error) {
    // Tested first because type() is called further down, and a route need not have a record for
    // this direction.
    if (!record.type) return error = "no such message", nullptr;
    json::error_code code;
    json::value body = json::parse(text, code);
    if (code) return error = code.message(), nullptr;
    // Deciphering comes before FromJson, so the record receives plain text.
    if (sealed && !ChangeSealed(body, route, Unseal, error)) return nullptr;
    std::shared_ptr<void> message = record.make();
    return FromJson(body, record.type(), message.get(), error) ? message : nullptr;
}

}  // namespace

std::string WriteRequest(const Route& route, const void* request) {
    return Write(route, route.request, request, EncryptionConfig::USE_ENCRYPT_REQUEST, true);
}

std::string WritePush(const Route& route, const void* push) {
    return Write(route, route.answer, push, EncryptionConfig::USE_ENCRYPT_PUSH, false);
}

std::string WriteReply(const Route& route, const void* reply) {
    const std::string text = ToJson(route.answer.type(), reply);
    return EncryptionConfig::USE_ENCRYPT_RESPONSE ? JsonText(json::object{{"msg", Sealed(text)}}) : text;
}

std::shared_ptr<void> ReadRequest(const Route& route, std::string_view body, std::string& error) {
    return Read(route, route.request, body, EncryptionConfig::USE_ENCRYPT_REQUEST, error);
}

std::shared_ptr<void> ReadPush(const Route& route, std::string_view body, std::string& error) {
    return Read(route, route.answer, body, EncryptionConfig::USE_ENCRYPT_PUSH, error);
}

std::shared_ptr<void> ReadReply(const Route& route, std::string_view body, std::string& error) {
    if (!route.answer.type) return error = "no such reply", nullptr;
    if (body.empty()) return route.answer.make();  // no data: its code reads as Failed
    if (!EncryptionConfig::USE_ENCRYPT_RESPONSE) return Read(route, route.answer, body, false, error);
    json::error_code code;
    json::value outer = json::parse(body, code);
    if (code) return error = code.message(), nullptr;
    if (!ChangeMember(outer, "msg", Unseal)) return error = "cannot decipher the reply", nullptr;
    // "msg" now holds the deciphered JSON text of the reply. It is parsed a second time, with
    // sealed false because nothing inside is enciphered separately.
    return Read(route, route.answer, std::string_view(outer.at("msg").get_string()), false, error);
}

}  // namespace ZQ

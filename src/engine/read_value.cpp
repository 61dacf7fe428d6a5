/*
 * Reads text into a value whose type is known only by its description. Read chooses by the kind of
 * the type and calls itself for fields, elements and contents, and each call takes its words off
 * the front of the same text. What is left over tells the caller whether the text fitted.
 */
#include "engine/read_value.h"

#include "base/shapes.h"
#include "base/text.h"

namespace engine {
namespace {

using ZQ::Trimmed;
using Kind = ZQ::Type::Kind;

// Takes the separator off too, but returns the word without it: "1 2.5 3" up to a space gives "1"
// and leaves "2.5 3". Without a separator the whole rest is taken.
std::string_view TakeUpTo(std::string_view& text, std::string_view ends) {
    text = Trimmed(text);
    const auto end = std::min(text.find_first_of(ends), text.size());
    const std::string_view taken = text.substr(0, end);
    text.remove_prefix(std::min(end + 1, text.size()));
    return Trimmed(taken);
}

// Writes only when the word is a number, so a failure leaves the old value.
template <class T>
bool ReadNumber(std::string_view word, void* value) {
    const auto number = ZQ::ParseNumber<T>(word);
    if (number) *static_cast<T*>(value) = *number;
    return number.has_value();
}

// Writes through an int, so a described enumeration must be stored as one.
bool ReadMember(const ZQ::Type& type, std::string_view word, void* value) {
    for (const ZQ::Enumerator& member : type.enumerators)
        if (member.name == word) {
            *static_cast<int*>(value) = static_cast<int>(member.value);
            return true;
        }
    return false;
}

// Takes what belongs to one value off the text: a word, or one for each field of a record.
bool Read(const ZQ::Type& type, void* value, std::string_view& text) {
    switch (type.kind) {
        case Kind::Bool: {
            const std::string_view word = TakeUpTo(text, " ");
            *static_cast<bool*>(value) = word == "true";
            // Another word fails, though false has been stored by then.
            return word == "true" || word == "false";
        }
        case Kind::Int:
            return ReadNumber<int>(TakeUpTo(text, " "), value);
        case Kind::UInt:
            return ReadNumber<unsigned>(TakeUpTo(text, " "), value);
        case Kind::Long:
            return ReadNumber<std::int64_t>(TakeUpTo(text, " "), value);
        case Kind::ULong:
            return ReadNumber<std::uint64_t>(TakeUpTo(text, " "), value);
        case Kind::Float:
            return ReadNumber<float>(TakeUpTo(text, " "), value);
        case Kind::Double:
            return ReadNumber<double>(TakeUpTo(text, " "), value);
        case Kind::Enum:
            return ReadMember(type, TakeUpTo(text, " "), value);
        case Kind::Text:
            // Takes the whole rest, spaces included, so within a record nothing is left for fields
            // after it. In a list it ends at the comma, where the element was cut.
            static_cast<std::string*>(value)->assign(std::exchange(text, {}));
            return true;
        case Kind::Optional:
            type.reset(value, false);
            return Read(type.element(), type.add(value), text);
        case Kind::Record:
            // A colour is described as a record but written as one word, so it must be caught
            // before the fields are read one by one.
            if (&type == &ZQ::TypeOf<ZQ::Colour>()) {
                const auto colour = ZQ::ColourFromHex(TakeUpTo(text, " "));
                if (colour) *static_cast<ZQ::Colour*>(value) = *colour;
                return colour.has_value();
            }
            // Fields take their words in the order of the description, and the first that fails
            // ends the reading.
            for (const ZQ::Field& field : type.fields)
                if (!Read(field.type(), field.in(value), text)) return false;
            return true;
        case Kind::Converted: {
            // The function passed to convert captures nothing, so the type and the text reach it
            // through this context. The text is a reference, so words read there are gone for the
            // caller as well.
            struct Form {
                const ZQ::Type& type;
                std::string_view& text;
            } form{type.element(), text};
            return type.convert(
                value, true,
                [](void* context, void* read) {
                    const Form& wanted = *static_cast<Form*>(context);
                    return Read(wanted.type, read, wanted.text);
                },
                &form);
        }
        case Kind::List: {
            // Old elements must go first, as add appends. A blank text then gives an empty list.
            type.reset(value, true);
            while (!Trimmed(text).empty()) {
                std::string_view element = TakeUpTo(text, ",");
                // An element must use up its part: with three numbers each, "1 2 3, 4 5 6" gives
                // two elements, while "1 2 3 4" fails on the 4.
                if (!Read(type.element(), type.add(value), element) || !element.empty()) return false;
            }
            return true;
        }
        case Kind::Map:
        case Kind::Other:
            return false;
    }
    return false;
}

}  // namespace

bool ReadValue(const ZQ::Type& type, void* value, std::string_view text) {
    // Words left over are an error, too: "1 2" is no single number.
    return Read(type, value, text) && Trimmed(text).empty();
}

}  // namespace engine

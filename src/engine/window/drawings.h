#pragma once
#include <memory>
#include <vector>

namespace engine {

class DrawnPicture;
class Texture;

// The pictures behind textures that are drawn while the program runs. They live here, since what is kept on the
// graphics card has to go before the window does, and a texture may outlast it.
class Drawings {
public:
    ~Drawings();
    DrawnPicture& Make(Texture& texture);  // or the one that it has
    static const DrawnPicture* Of(const Texture& texture);
    void DropUnused();  // those whose texture is gone

private:
    std::vector<std::shared_ptr<std::unique_ptr<DrawnPicture>>> _made;
};

}  // namespace engine

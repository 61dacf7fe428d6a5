{"name": "ZQShader/CharacterMatCap", "opaque": true}

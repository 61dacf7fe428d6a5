{"name": "ZQShader/CharacterMatCap_Transparent"}

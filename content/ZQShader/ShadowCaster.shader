{"name": "ZQShader/ShadowCaster"}

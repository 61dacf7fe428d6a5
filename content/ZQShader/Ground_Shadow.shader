{"name": "ZQShader/Ground_Shadow", "receivesShadows": true}

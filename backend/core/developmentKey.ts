/** The private half of the password key of development. Whoever has this repository can read what it encrypts. */
export const developmentKey = `-----BEGIN RSA PRIVATE KEY-----
MIICXgIBAAKBgQC5HlAq/E26wuZtom2K1CQdfpPgjxAuaBeHlSfg1DMfUAyir+Kf
BUfwbK88zkwz/CcVeU0bkKLh94DtBphE5MXIVlghruo5OiJZBbFFMrz4V64UqBzK
yoxX0YssDj3zHP39ls50GjbMTqAPAMAW/z4zAoLFppJZb5mJK9axqF43HwIDAQAB
AoGBAKZk1PKObt/cqHsLcSNEpGHOkOVcMtNDxUKdk4bHtlwC/BiPuEfv20YEq08g
r+ZaVFc8/U41p/MtIbnsH5pteEieI0TC3NNA+mU2gK8AeTwKitGYSUhtQPN83pQm
P1OADrFWoLDcb3HQ84F/HpXB3TaM8J9bqrLDthu/K2+nOd+hAkEA7weh+mvsWiNK
2Cm6z72UPVutSGTgJ9VZ2YPEA5jRakEE9riUa3cnZ86Yl3FWteCbRd6LAFvk1RW3
hK54fAl+SwJBAMZC1y9DSwZIsqKGxOkN+SDqPnm6c4z/Vki/LOsUaQYCwg3ioXsw
btI/ks3H/na48FQwwJWV6Z2faH9WDNW41f0CQHs9ljhFeMEovSgiq9z8Q/g20msn
B6PCDudlVqT8H80G5QZIOM4Hy1tsW6SJnUl9GtG1Yjm3J47t+YcBZcGeK20CQQCt
DJxsOW1bv8qEB+QJk9O2wh7j+zVuhVRXzN41FiyRPYkJu529O8oPI8RMb1sRX10N
7zu5lQ9DMGdydbZgOaQ1AkEAwJUdVQQmw7CA++OJo5/Cq5hKXT2uGlH1ncqx8Kdp
1Qdnqrm8WArhEfTtdQmyxk7bR3SuU6bY7ddwYtxmrsikxQ==
-----END RSA PRIVATE KEY-----`

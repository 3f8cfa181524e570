/**
 * What is traded in the neon market: its rarity and condition from 0 to 4, and what it is thought
 * to be worth in its coins.
 */

const things = [
  ['旧船票', 'ticket', 0, 1, 40, '船没来，票还等着。'],
  ['摔不坏的碗', 'bowl', 0, 4, 60, '摔过的都成了朋友。'],
  ['不响的鼓', 'drum', 1, 2, 150, '邻居送的锦旗还在。'],
  ['会唱歌的鱼', 'fish', 1, 3, 180, '只会副歌。'],
  ['半张藏宝图', 'map', 2, 0, 410, '宝藏在另外半张。'],
  ['会发光的灵芝', 'mushroom', 2, 3, 320, '怕黑，所以自己亮。'],
  ['停在昨天的钟', 'bell', 3, 1, 740, '今天的事它不管。'],
  ['没有影子的伞', 'umbrella', 3, 4, 860, '影子出门了。'],
] as const;

export default things.map(([name, picture, rarity, condition, price, words], at) => ({
  物品ID: 2001 + at,
  名称: name,
  图标: `market_${picture}`,
  稀有度: rarity,
  状态: condition,
  估价: price,
  描述: words,
}));

/**
 * Icons of the city and of the hunt. Their rows, buttons and pictures are made from these lists.
 * `src/render/base/README.md` explains how to add one.
 */

import type { Glyph, Tone } from '#art';

export interface Icon {
  /** Number by which features ask for it. */
  id: number;
  /** Field of the view, and name of the picture. */
  name: string;
  text: string;
  picture: [sign: Glyph, tone: Tone];
  /** Levels from which it may show in the city. */
  level?: number;
  vip?: number;
  /** Fields of the view by which others reach the dot and the remaining time. */
  dot?: string;
  time?: string;
}

/** Also above the hunt. */
const encounters: Icon = {
  id: 15,
  name: 'btnHitRwd',
  text: '奇遇',
  picture: ['crossroad', 'red'],
  dot: 'imgTipHitRwd',
};

/** In the city, in this order. */
export const cityIcons: readonly Icon[] = [
  {
    id: 118,
    name: 'BtnStrategy',
    text: '变强',
    picture: ['muscle-up', 'green'],
    level: 5,
    dot: 'TipStrategy',
  },
  encounters,
  { id: 103, name: 'btnOpenGift', text: '狂欢礼包', picture: ['balloons', 'red'] },
  { id: 117, name: 'BtnDiscount', text: '好戏连台', picture: ['card-draw', 'red'] },
  {
    id: 16,
    name: 'btnTurnTable',
    text: '寻宝',
    picture: ['cartwheel', 'red'],
    level: 13,
    dot: 'imgTipTurn',
  },
  {
    id: 108,
    name: 'btnOpenBox',
    text: '开宝箱',
    picture: ['open-treasure-chest', 'orange'],
    level: 10,
    dot: 'imgTipOpenBox',
  },
  {
    id: 112,
    name: 'btnMarket',
    text: '霓虹市场',
    picture: ['modern-city', 'purple'],
    level: 40,
    dot: 'imgMarket',
    time: 'labTimeNeon',
  },
  {
    id: 106,
    name: 'BtnWorShip',
    text: '膜拜',
    picture: ['prayer', 'orange'],
    level: 6,
    dot: 'imgWorShip',
  },
  // No feature of ours requests this one, as prestige opens from the leader's page.
  { id: 111, name: 'btnPrestige', text: '声望', picture: ['stairs-goal', 'orange'], level: 6 },
  { id: 110, name: 'btnGameClub', text: '游戏圈', picture: ['gamepad', 'blue'] },
  { id: 115, name: 'btnShare', text: '分享', picture: ['share', 'jade'] },
  { id: 114, name: 'btnAddDesk', text: '添加桌面', picture: ['smartphone', 'blue'] },
  { id: 47, name: 'btnVIPService', text: '贵宾', picture: ['headphones', 'orange'], vip: 1 },
];

/** What can be bought, at the left above the hunt, in the order of their numbers. */
export const shopIcons: readonly Icon[] = [
  { id: 1, name: 'btnFund', text: '基金', picture: ['piggy-bank', 'orange'] },
  { id: 11, name: 'btnLuxFirst', text: '豪华首充', picture: ['jewel-crown', 'red'] },
  { id: 12, name: 'btnDayFirst', text: '每日首充', picture: ['coins', 'red'] },
  encounters,
  {
    id: 70,
    name: 'btnHitRwd2',
    text: '限时奇遇',
    picture: ['crossroad', 'purple'],
    time: 'labTimeHitRwd2',
  },
  { id: 75, name: 'btnLimitShop', text: '限时礼包', picture: ['shopping-bag', 'orange'] },
  {
    id: 104,
    name: 'BtnOrderGift',
    text: '步步有礼',
    picture: ['path-distance', 'blue'],
    time: 'LabLoopTime',
  },
  { id: 107, name: 'BtnDayRecharge', text: '七日有礼', picture: ['present', 'orange'] },
];

/** Events, at the right above the hunt, in the order of their numbers. */
export const eventIcons: readonly Icon[] = [
  { id: 5, name: 'btnAddLog', text: '累计登录', picture: ['candles', 'green'] },
  { id: 7, name: 'btnlimithdt', text: '限时活动', picture: ['hourglass', 'purple'] },
  { id: 8, name: 'btnNewRank', text: '赶海换宝', picture: ['podium', 'blue'] },
  { id: 9, name: 'btnSevenDay', text: '七日登城', picture: ['mountain-climbing', 'jade'] },
  {
    id: 13,
    name: 'btnChlgBook1',
    text: '挑战书',
    picture: ['evil-book', 'orange'],
    time: 'labTimeChlgBook',
  },
  {
    id: 17,
    name: 'btnChlg2',
    text: '挑战书',
    picture: ['evil-book', 'purple'],
    time: 'labTimeChlgBook2',
  },
  { id: 20, name: 'btnFest', text: '佳节', picture: ['drum', 'red'] },
  { id: 21, name: 'btnFree', text: '自选十连', picture: ['poker-hand', 'green'] },
  { id: 30, name: 'fateupBtn', text: '占卜好礼', picture: ['moebius-trefoil', 'red'] },
  { id: 34, name: 'btnraceRank', text: '争先榜', picture: ['laurels-trophy', 'red'] },
  { id: 36, name: 'btnJewels', text: '珠宝榜', picture: ['diamond-trophy', 'purple'] },
  { id: 43, name: 'btnFateRank', text: '珠宝大师', picture: ['gems', 'blue'] },
  { id: 46, name: 'btnNewCard', text: '新客登场', picture: ['card-pickup', 'red'] },
  { id: 52, name: 'btnHefu', text: '两城相会', picture: ['village', 'jade'], time: 'labHefuTime' },
  { id: 56, name: 'btnOptionFanPai', text: '翻牌', picture: ['card-random', 'blue'] },
  { id: 71, name: 'btnFate', text: '命运宝藏', picture: ['dragon-orb', 'purple'] },
  { id: 76, name: 'btnKaoShang', text: '犒赏大会', picture: ['ribbon+赏', 'orange'] },
  { id: 78, name: 'btnShake', text: '骰子寻宝', picture: ['rolling-dices', 'green'] },
  { id: 79, name: 'btnLuckyBox', text: '幸运魔盒', picture: ['box-unpacking', 'purple'] },
  { id: 85, name: 'BtnNewCards', text: '新客登场', picture: ['card-pickup', 'purple'] },
  { id: 98, name: 'BtnHades', text: '群英来聚', picture: ['hades-symbol', 'purple'] },
  { id: 99, name: 'BtnOpenServe', text: '满城狂欢', picture: ['party-popper', 'red'] },
  { id: 102, name: 'BtnBossFight', text: '首领挑战', picture: ['horned-skull', 'red'] },
  { id: 105, name: 'btnLimit', text: '限时好礼', picture: ['hourglass', 'red'] },
  { id: 109, name: 'btnThousand', text: '千抽', picture: ['galaxy', 'purple'] },
  { id: 113, name: 'btnLegentSummon', text: '传奇召唤', picture: ['star-gate', 'purple'] },
  { id: 116, name: 'BtnXinChun', text: '佳节', picture: ['firework-rocket', 'red'] },
];

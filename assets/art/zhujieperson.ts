/** The main city: its houses, the entries to features and the bar at the bottom. */

import {
  altar,
  chimney,
  crane,
  drifting,
  entry,
  flag,
  type Glyph,
  gate,
  hall,
  isle,
  lantern,
  many,
  moved,
  picture,
  type Recipes,
  rim,
  round,
  sign,
  skyLantern,
  type Tone,
} from '#art';

/** Room around each house, by which it can shine when it is pressed. */
const ROOM = 12;

/** The house as "name" and its shine as "name_light", both of one size. */
function house(name: string, width: number, height: number, drawing: string): Recipes {
  const placed = moved(width / 2, height - ROOM, drawing);
  return { [name]: picture(width, height, placed), [`${name}_light`]: picture(width, height, `<g filter="${rim()}">${placed}</g>`) };
}

const lanterns = (apart: number, up: number) => moved(-apart, -up, lantern(18)) + moved(apart, -up, lantern(18));

/** Tiles of the two icon grids, by the names of their buttons. */
const entries: Record<string, [sign: Glyph, tone: Tone]> = {
  btnAddDesk: ['smartphone', 'blue'],
  btnAddLog: ['calendar', 'green'],
  btnChlg2: ['book-cover', 'purple'],
  btnChlgBook1: ['book-cover', 'orange'],
  btnDailyTask: ['tied-scroll', 'orange'],
  btnDayFirst: ['coins', 'red'],
  btnFate: ['dragon-orb', 'purple'],
  btnFateRank: ['gem-pendant', 'purple'],
  btnFest: ['paper-lantern', 'red'],
  btnFree: ['card-pickup', 'green'],
  btnFriend: ['three-friends', 'green'],
  btnFund: ['piggy-bank', 'orange'],
  btnGameClub: ['gamepad', 'blue'],
  btnHefu: ['linked-rings', 'jade'],
  btnHitRwd: ['present', 'red'],
  btnHitRwd2: ['present', 'purple'],
  btnKaoShang: ['medal', 'orange'],
  btnLegentSummon: ['crystal-ball', 'purple'],
  btnLimit: ['hourglass', 'red'],
  btnLimitShop: ['shopping-bag', 'orange'],
  btnLoginFree: ['ticket', 'orange'],
  btnLuckyBox: ['locked-chest', 'purple'],
  btnLuxFirst: ['jewel-crown', 'red'],
  btnMail: ['envelope', 'blue'],
  btnMarket: ['shop', 'purple'],
  btnNewCard: ['card-pickup', 'red'],
  btnNewRank: ['podium', 'blue'],
  btnOpenBox: ['open-treasure-chest', 'orange'],
  btnOpenGift: ['firework-rocket', 'red'],
  btnOptionFanPai: ['card-random', 'blue'],
  btnPrestige: ['stairs-goal', 'orange'],
  btnraceRank: ['laurels-trophy', 'red'],
  btnRank: ['trophy', 'orange'],
  btnService: ['rotary-phone', 'blue'],
  btnSevenDay: ['mountain-climbing', 'jade'],
  btnShake: ['rolling-dices', 'green'],
  btnShare: ['share', 'jade'],
  btnThousand: ['star-formation', 'purple'],
  btnTurnTable: ['cartwheel', 'red'],
  btnVIPService: ['crown', 'orange'],
  btnlimithdt: ['hourglass', 'purple'],
  BtnBossFight: ['horned-skull', 'red'],
  BtnDayRecharge: ['gold-stack', 'orange'],
  BtnDiscount: ['price-tag', 'red'],
  BtnHades: ['throne-king', 'purple'],
  BtnNewCards: ['card-pickup', 'purple'],
  BtnOpenServe: ['party-popper', 'red'],
  BtnOrderGift: ['stack', 'blue'],
  BtnStrategy: ['upgrade', 'green'],
  BtnWorShip: ['prayer', 'orange'],
  BtnXinChun: ['firework-rocket', 'red'],
  fateupBtn: ['dragon-orb', 'red'],
  guildWar: ['crossed-axes', 'red'],
  championship: ['laurels-trophy', 'orange'],
  crossChampionship: ['laurels-trophy', 'blue'],
  escort: ['old-wagon', 'green'],
};

/** Signs on the bar at the bottom. */
const places: Record<string, Glyph> = {
  btnAibo: 'spartan-helmet',
  btnAutoHuting: 'crossed-swords',
  btnBag: 'knapsack',
  btnChat: 'chat-bubble',
  btnRelic: 'throne-king',
  btnShop: 'shop',
  btnVip: 'processor',
  btnHome: 'castle',
};

export default {
  ...house('summon', 300, 300, altar(250)),
  ...house(
    'arena',
    390,
    330,
    moved(-128, 0, flag(170, 'red', 'crossed-swords')) +
      moved(128, 0, flag(170, 'blue', 'crossed-swords')) +
      hall({ width: 215, floors: 2, roof: 'red', sign: 'crossed-swords' }),
  ),
  ...house('tower', 210, 500, hall({ width: 140, floors: 6, tall: 30, taper: 0.9, roof: 'blue' })),
  ...house('melt', 280, 290, moved(64, -112, chimney(66)) + hall({ width: 200, roof: 'brown', sign: 'anvil-impact' })),
  ...house('palace', 440, 460, hall({ width: 320, floors: 3, tall: 56, roof: 'orange', sign: 'imperial-crown' }) + lanterns(96, 70)),
  ...house('crossServer', 290, 300, gate(215, 'blue')),
  ...house('shop', 260, 210, hall({ width: 180, roof: 'orange', sign: 'shop' }) + lanterns(62, 74)),
  ...house('mystery', 240, 250, gate(170, 'purple')),
  ...house('camp', 250, 240, moved(-92, 0, flag(150, 'jade', 'treasure-map')) + hall({ width: 150, roof: 'green' })),
  ...house('belief', 260, 300, hall({ width: 180, floors: 2, roof: 'gold', sign: 'lotus-flower' })),
  ...house('divination', 230, 330, hall({ width: 150, floors: 3, tall: 38, taper: 0.82, roof: 'purple', sign: 'crystal-ball' })),
  ...house(
    'guild',
    320,
    300,
    moved(-120, 0, flag(180, 'red', 'dragon-head')) +
      moved(-88, 0, flag(150, 'red', 'dragon-head')) +
      hall({ width: 220, roof: 'red', floors: 2, tall: 44, sign: 'dragon-head' }),
  ),
  ...house('library', 270, 290, hall({ width: 190, floors: 2, roof: 'green', sign: 'open-book' })),
  ...house('exchange', 270, 220, hall({ width: 190, roof: 'jade', sign: 'scales' }) + lanterns(66, 74)),
  ...house('beauty', 270, 290, hall({ width: 180, floors: 2, roof: 'pink', sign: 'queen-crown' }) + lanterns(62, 74)),

  // ---- what moves in the sky ----
  isle1: isle(300, 1),
  isle2: isle(280, 4),
  cloud: drifting(300),
  crane: crane(),
  sky_lantern: skyLantern(),

  ...many('', Object.keys(entries), (name) => entry(...entries[name]!)),
  ...many('', Object.keys(places), (name) => sign(places[name]!, 76)),
  emblem: round('crossed-swords', 'red', 132),
  chat: round('chat-bubble', 'ink', 80),
  btnFold2: round('up', 'ink', 60),
  btnExpend: round('up', 'ink', 60),
  record: round('video-camera', 'ink'),
  recording: round('video-camera', 'red'),
  show: round('play-button', 'jade'),
} satisfies Recipes;

/** Popups with sample data. Add a line for each new popup. */

import { classOf } from '#classes';
import { handler } from '#engine';
import { FullFormationDef } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { Pass } from '#enmu/Pass';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { activities, rewardsOf } from '#logic/entity/activities';
import { amuletRow, choicesOf, PLACES, pairIn } from '#logic/entity/amulets';
import { CardUtils } from '#logic/entity/CardUtils';
import { priceOfRest } from '#logic/entity/crystal';
import { entryOf } from '#logic/entity/cubeBag';
import { refundOfReset } from '#logic/entity/cubes';
import { EntityCard } from '#logic/entity/EntityCard';
import { EntityGem } from '#logic/entity/EntityGem';
import { EntityInscription } from '#logic/entity/EntityInscription';
import { EntityItem } from '#logic/entity/EntityItem';
import { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { makeItem } from '#logic/entity/ItemTool';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { choicesAt, skillsOf } from '#logic/entity/lords';
import { friendOf } from '#logic/entity/maids';
import { shopOf } from '#logic/entity/packs';
import { levelsOf } from '#logic/entity/passTerms';
import { tasksOf } from '#logic/entity/rise';
import { SkyBook } from '#logic/entity/SkyBook';
import { skinRow } from '#logic/entity/skins';
import { talentsOfJob } from '#logic/entity/talents';
import type { OrderAnswer } from '#logic/plat/PlatformPayment';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { serverSeconds } from '#utils/player';
import { cStr } from '#utils/RichTextUtils';
import { BeliefData } from '../belief/beliefData';
import { tradedAmulet } from '../bourse/traits';
import { entryOf as fateEntry } from '../fate/entry';
import { skillAt } from '../jueXue/skills';
import { allAchievements } from '../taskMap/chapters';
import { townWith } from '../xunBao/towns';

/**
 * Built once when the module loads and then passed to several popups. The markup comes from cStr,
 * so a sample with other text should go through cStr too if it is to have the same colour and
 * size.
 */
const short = cStr('确定要花费500元宝吗？', '#5c3b38', 26);
/**
 * Six copies of one sentence joined by five line breaks, which gives a popup enough text to show
 * how it wraps and grows.
 */
const long = Array(6)
  .fill(cStr('这是一段较长的说明文字，用来检查排版。', '#5c3b38', 26))
  .join('<br/>');

/**
 * Amounts rise by 70 with the position: 1, 71, 141 and so on up to 631 for the tenth item, so
 * short and long numbers appear side by side. The records are shared by several samples, and slice
 * copies the list but not the records, so a panel that changed one would alter what later samples
 * show.
 */
const won = [701001, 701002, 430031, 430032, 430037, 207012, 206087, 490006, 421001, 206101].map(
  (itemid, at) => ({ itemid, itemcount: 1 + at * 70 }),
);

/** The same items as in the player's record. */
const spoils = (count: number) =>
  won.slice(0, count).map(({ itemid, itemcount }) => item(itemid, itemcount));

/** Items that represent heroes, as returned by summons. */
const called = () =>
  CmnTable.GetLBList('wuping_cp_utf8')
    .filter(({ cardID }) => cardID)
    .slice(0, 10)
    .map(({ id }) => ({ itemid: id, itemcount: 1 }));

/** Possible results of an event's summons: four heroes and an item. */
const targets = ['101605', '101305', '100105', '100605', '207012'].map(
  (rwdRare, at) => ({ rwdRare, itemtype: Number(at > 3) }) as Row<'suijicontrol_cp'>,
);

/** The first lord and his companion. */
const firstFriend = () => ({
  relic: Object.assign(new EntityLeadrole(), { id: 10001 }),
  tpl: friendOf(10001)!,
});

/**
 * Picks the talent rows by a grade above zero. Both grownLord and the LayLordChooseSkill sample
 * use it, and they take the first match of the same table query, so they agree on the talent.
 */
const isGift = ({ charGrade }: Row<'chooseskill_cp'>) => charGrade > 0;
/** The first lord, with his first talent chosen and one skill in the cast order. */
function grownLord(): EntityLeadrole {
  // The lord 10001 is also the one in firstFriend and LayLordChooseSkill. Another lord has to be
  // set in each of these places, or the samples show parts of different lords.
  const rows = GetLB('chooseskill_cp').where({ relicID: 10001 });
  // At most three skills. A lord with fewer just gets shorter lists below, and with no skills both
  // lists are empty.
  const skills = skillsOf(10001).slice(0, 3);
  // Assigning onto a new instance keeps the methods of EntityLeadrole while filling in its fields.
  // Each call builds a new lord, so a change that one panel makes to him isn't seen by the next.
  // Of the three skills, only the first is in the cast order, which leaves the other two known but
  // not placed.
  return Object.assign(new EntityLeadrole(), {
    id: 10001,
    lev: 40,
    gradelev: 4,
    m_ChoseSkillArr: rows
      .filter(isGift)
      .slice(0, 1)
      .map(({ id }) => id),
    m_SkillOrder: skills.slice(0, 1).map(({ skillid }) => ({ itemid: skillid, itemcount: 1 })),
    AllSkill: skills.map(({ skillid }) => ({ SkillId: skillid, SkillLev: 1 })),
  });
}

/** Three raids, the second one of which has found the fragment. */
const raids = () =>
  [0, 1, 2].map((resulttype) => ({
    resulttype,
    pieceid: 206301,
    speitems: [{ itemid: 206111, itemcount: 2 }],
  }));

/**
 * The end-of-event note for both gift samples, PanelRMBGift and ManagerCardTableGift.
 */
const SOLD_UNTIL = '活动结束前都可以领取和购买';
/**
 * A callback for panels that report a choice. It does nothing, so confirming in the sample has no
 * effect through it.
 */
const nothing = handler(null, () => {});
/**
 * A function and not a constant, so that the table is read when a popup opens and not while this
 * module loads. The exclamation mark only quiets the type check: an empty table would pass
 * undefined to the panel.
 */
const firstBoss = () => CmnTable.GetLBList('banghuiboss_cp')[0]!;
/**
 * The exclamation mark is a promise to the compiler and not a check at run time, so the id given
 * here has to exist in the table.
 */
const activityRow = (id: number) => GetLB('hdmain_cp_utf8').getDetail(id)!;
/**
 * Ids of the packs whose mainID is the given activity, in the order of the query. An activity
 * without packs gives an empty list.
 */
const packIds = (id: number) =>
  GetLB('rmbgifts_cp')
    .where({ mainID: id })
    .map((pack) => pack.id);

/** The top of the arena's ranking, played by robots. */
const best = () => ({
  onlyids: [-2],
  mytimes: 0,
  worshiptime: 1,
  infos: [-1, -2, -3, -4].map((botid) => {
    // The robots' rows have negative keys, so botid goes in with its sign. Destructuring needs a
    // row: an id that has none would throw here, before the panel opens.
    const { name, lev, fightscore, sex, body } = GetLB('racebot_cp_utf8').getDetail(botid)!;
    // The robot's single body number serves as both the head and the body.
    const looks = { headId: body, bodyId: body, headframe: 0, titleId: 0 };
    // Every entry has the same 3500 points and an onlyid of 0, so the ranking comes from the order
    // of the list, and botid is what tells the entries apart.
    return { botid, onlyid: 0, name, lev, fightscore, sex, racepoint: 3500, worship: 8, ...looks };
  }),
});
/**
 * One line of the fight log. The time is counted back 900 seconds from the moment of the call, so
 * the entry is 15 minutes old whenever the sample is opened.
 */
const report = (resulttype: number, changepoing: number) => ({
  fightindex: 1,
  resulttype,
  changepoing,
  thetime: Date.now() / 1000 - 900,
  theindex: 0,
  myname: '云川',
  myonlyid: 0,
  mylevel: 30,
  myheadId: 1901,
  myheadframeid: 0,
  targetname: 's1.不败小石',
  targetonlyid: 0,
  targetlevel: 10,
  targetheadId: 1031,
  targetheadframeid: 0,
  targetbotid: 0,
});

/**
 * Pairs an order's table row with matching progress data. The same id goes into both tpl and
 * data.nID, since two different ids would describe two orders at once.
 */
const orderOf = (id: number) => ({
  tpl: GetLB('waimaiorder_cp').getDetail(id)!,
  data: { nID: id, nSec: 0, nState: 0, nIndex: 1, exprize: false },
  order: 1,
});

/** A player in the guild war who is marching for 30 seconds. */
const warrior = (name: string, headid: number) => {
  // Read once and used for both ends of the march. Two separate readings could fall in different
  // seconds, and the march would no longer last exactly 30.
  const now = serverSeconds();
  // The marching state and its two map positions, from 9 to 6. They are kept together because the
  // start and end times below describe this same move.
  const march = { thestat: 3, targetmapfromhere: 9, targetmapindex: 6 };
  // The head id also serves as the player's id, so two warriors in one list need different heads,
  // such as 1002 and 1009. The cast to never lets this partial record fit any parameter, so the
  // compiler won't report a field that a panel needs and that is absent here.
  return {
    onlyid: headid,
    name,
    headid,
    clanname: '广寒宫',
    fightscore: 151_000,
    ...march,
    targetmapstartmovetime: now,
    targetmapendmovetime: now + 30,
    freereliveused: 3,
  } as never;
};

/**
 * Maps a label to a function that opens the popup. Text after a space in a label marks another
 * variant of the same popup. The entries must stay functions: helpers such as deal, hero and own
 * are constants declared further down, and using them while this object is being built would
 * throw. Once the module has loaded, the calls find them ready.
 */
export const samples: Record<string, () => unknown> = {
  // Passes the text alone, so the other settings keep their defaults. The two variants that follow
  // use null to skip over positions they don't set, so their arguments must keep this order.
  TipBox: () => classOf('TipBox').STip(short),
  'TipBox 长文字': () => classOf('TipBox').STip(long, null, null, '标题', '同意', false, '再想想'),
  'TipBox 倒计时': () =>
    classOf('TipBox').STip(short, null, null, null, null, false, null, null, false, 5),
  LayTipCost: () =>
    classOf('LayTipCost').getMe().open({ desc: short, confirm: '购买', tipDesc: '不再提示' }),
  CostMessageBox: () =>
    classOf('CostMessageBox').getMe().open({ desc: short, deed: 'sample', price: 1 }),
  MgrOnlineRwd: () => GlobalRef.p_OnlineRwd.TurnOn(),
  LayTequanFuli: () => classOf('LayTequanFuli').getMe().Open(0),
  MgrLayADPrize: () => classOf('MgrLayADPrize').getMe().Open(),
  LayRechargeScrip: () => {
    // The answer is a list that also has a property of its own, exts. An array literal can't hold
    // a named property, so it is added in a separate step.
    const order: OrderAnswer = [
      {},
      { goodsid: 7, goodsname: '一袋元宝', amount: 30, surplus: 1000 },
    ];
    // Closing it continues with a payment in money for this player.
    order.exts = [LoginDefine.s_LoginOnlyID, GlobalData.MyLev(), ''].join('|');
    // Opened last, once exts is in place, because the id and level in it belong to the player who
    // is logged in.
    classOf('LayRechargeScrip').getMe().open(order);
  },
  MessageBoxTime: () => classOf('MessageBoxTime').showMsg(short, 0),
  MessageBoxNext: () => classOf('MessageBoxNext').showMsg(long),
  TipMsg: () => classOf('TipMsg').message('获得500元宝'),
  LayPlacedHero: () =>
    classOf('LayPlacedHero')
      .getMe()
      .open({ hero: new EntityCard({ cardid: 100105, lev: 60 }), before: 1 }),
  MgrDrag: () => {
    // Takes the first fighter of the player's real line-up and not a made-up hero.
    const [fighter] = CardUtils.getLineUp(0);
    // With an empty line-up there is no fighter, and the sample quietly opens nothing.
    if (fighter) classOf('MgrDrag').getMe().OpenDragCard(fighter);
  },
  // Passes on just the ans cell of row 62. Without that row, reading the cell would throw before
  // the panel is asked to open.
  LayGameStrategy: () =>
    classOf('LayGameStrategy').getMe().OpenLay(GetLB('woyaobianqiang_cp').getDetail(62)!.ans),
  JieDouChaPanel: () => classOf('JieDouChaPanel').getMe().showMe(townWith(2)),
  AvoidPanel: () => classOf('AvoidPanel').getMe().ask(),
  TipBuyItm: () => classOf('TipBuyItm').getMe().openByID(207012),
  // A complete offer written by hand, with no table row behind it. One of four purchases is
  // already used, so both numbers of the limit can be seen. Note that count is a string, while
  // dwCount is a number.
  RandShopTip: () =>
    classOf('RandShopTip').getMe().open({
      id: 0,
      type: 1,
      dwBaseId: 480022,
      dwCount: 5,
      cost: 60,
      costItem: 0,
      costCoin: 2,
      buyed: 1,
      limit: 4,
      singleBuyMax: 0,
      count: '8000',
    }),
  // Unlike the offer above, this one needs the row 5001 of the shop table for its goods. The
  // purchases made and the price come from the literal.
  RareShopTip: () =>
    classOf('RareShopTip')
      .getMe()
      .open({
        tpl: GetLB('shangcheng_cp').getDetail(5001)!,
        limit: 3,
        gotted: 1,
        price: 60,
        cointype: 2,
      }),
  LayRDMall: () => classOf('LayRDMall').getMe().open(GetLB('randomshop_cp').getDetail(1)!),
  MgrAutoBuy: () => classOf('MgrAutoBuy').getMe().TurnOn(),
  MgrBeliefZhuanPan: () =>
    classOf('MgrBeliefZhuanPan')
      .getMe()
      .OpenByMe(new BeliefData(3, { lev: 6, gotrand: false, bless: 0 })),
  MgrAutoGetTask: () => classOf('MgrAutoGetTask').getMe().TurnOn(),
  // This popup and the next take the same kind of record from orderOf and differ in the order's
  // id.
  LayTaskSendOut: () => classOf('LayTaskSendOut').getMe().open(orderOf(2225)),
  LayXSSendOut: () => classOf('LayXSSendOut').getMe().open(orderOf(2213)),
  LayOneKeyPlant: () => classOf('LayOneKeyPlant').getMe().TurnOn(),
  ShenMiShopTip: () => classOf('ShenMiShopTip').getMe().TurnOn(),
  // The two players have different ids, '1' and '2', and these are strings. The three cards share
  // the level 58 of the player who owns them.
  ManagerEscortDetai: () =>
    classOf('ManagerEscortDetai')
      .getMe()
      .open({
        playeronlyid: '1',
        playername: 's1.老王修表',
        clanname: '夜航船',
        playerlev: 58,
        headid: 1005,
        headframeid: 2,
        viplev: 0,
        fightscore: 67000,
        quality: 4,
        assistonlyid: '2',
        assistname: 's1.星期八',
        assistfightscore: 59000,
        escortendtick: 0,
        protectendtick: 0,
        robcount: 0,
        zhenfatype: 1,
        cardinfos: [100105, 100205, 100305].map((cardid) => ({ cardid, cardlev: 58 })),
      }),
  // Three robots as targets. Their names, levels, heads and scores are blank or zero, so robotid
  // is the only thing by which the panel can tell them apart or look them up.
  RobFragTip: () =>
    classOf('RobFragTip')
      .getMe()
      .open({
        playeronlyid: '1',
        pieceid: 206301,
        targetinfos: [10, 11, 12].map((robotid) => ({
          robotid,
          targetonlyid: '0',
          headid: 0,
          headframeid: 0,
          level: 0,
          name: '',
          fightscore: 0,
        })),
      }),
  // Gives one raid of each result from 0 to 2, so three outcomes can be compared in one list.
  RobRwdTip: () => classOf('RobRwdTip').getMe().open(raids()),
  // Two entries that differ in logtype alone. The time is a fixed number, unlike the one in
  // report, so it doesn't move with the clock.
  RobRecTip: () =>
    classOf('RobRecTip')
      .getMe()
      .open({
        playeronlyid: '1',
        loginfos: [0, 1].map((logtype) => ({
          logtype,
          logtime: 1_900_000_000,
          pieceid: 206301,
          piecenum: 1,
          targetname: 's1.半夜磨刀',
        })),
      }),
  LayRaiderBuy: () => classOf('LayRaiderBuy').getMe().open({ left: 3, price: 50 }),
  GetWayTip: () => classOf('GetWayTip').getMe().openID(207012),
  LayLvChange: () => classOf('LayLvChange').getMe().celebrate(9, 12),
  LayPrestigeLevChange: () => classOf('LayPrestigeLevChange').getMe().OpenLay(9, 10),
  LayADTip: () =>
    classOf('LayADTip')
      .getMe()
      .AdTip(
        { name: '挂机奖励' },
        short,
        handler(null, () => {}),
      ),
  TipsCPChange: () => classOf('TipsCPChange').getMe().showCPChange(1000, 1300),
  LayAssistSKUp: () =>
    classOf('LayAssistSKUp')
      .getMe()
      .open([{ skillid: 57101, skilllev: 2 }]),
  // The row and the card have neighbouring ids, 100504 and 100505. Both have to be changed
  // together to show another hero.
  LayGradeStarSucc: () =>
    classOf('LayGradeStarSucc')
      .getMe()
      .open({
        tpl: GetLB('heroshengxing_cp').getDetail(100504)!,
        card: new EntityCard({ cardid: 100505 }),
      }),
  // The number 2 appears twice on purpose: it picks the third task from the list and also tells
  // the panel its position, counted from zero. If just one is changed, the position no longer
  // belongs to the task.
  TipsRise: () =>
    classOf('TipsRise')
      .getMe()
      .open({ taskTpl: tasksOf(100110)[2]!, index: 2, cur: 0, isCur: false }),
  TipsRiseSkill: () =>
    classOf('TipsRiseSkill')
      .getMe()
      .open({ card: new EntityCard({ cardid: 100110, lev: 60, task: 127 }) }),
  LayFightFail: () => classOf('LayFightFail').getMe().OpenLay(1, 1013),
  LayFightZhengZhan: () => classOf('LayFightZhengZhan').getMe().showInfo(spoils(4), 1013),
  LayJieSuan2: () =>
    classOf('LayJieSuan2')
      .getMe()
      .OpenLay({ rwds: spoils(3) }, 2, 1013),
  // Gets the plain records with itemid and itemcount, whereas the neighbouring result panels get
  // item entities made by spoils.
  LayCYFail: () => classOf('LayCYFail').getMe().Open(won.slice(0, 2), 1013),
  LayJieSuan: () => classOf('LayJieSuan').getMe().GoOpen(19_938, 42, 9000, 40_053, spoils(7)),
  LayHeroSummon: () =>
    classOf('LayHeroSummon')
      .getMe()
      .open(new EntityCard({ cardid: 101605 })),
  CardProbSummon: () => classOf('CardProbSummon').getMe().OpenType(3),
  // The itemid here is 101605, the same number that LayHeroSummon above uses as a cardid.
  LayLimitSummonPro: () =>
    classOf('LayLimitSummonPro')
      .getMe()
      .OpenLay([{ itemid: 101605, itemcount: 150 }]),
  LayChooseCard: () =>
    classOf('LayChooseCard')
      .getMe()
      .openLay(
        targets,
        1,
        handler(null, () => {}),
      ),
  MgrMingGeRankRwd: () => classOf('MgrMingGeRankRwd').getMe().TurnOn(),
  // Passes the pack ids of activity 630. The next sample shows the same activity, but gets its
  // packs through shopOf.
  PanelRMBGift: () => GlobalRef.s_ActMainMgr.OpenRmbGift(packIds(630), '限时礼包', SOLD_UNTIL),
  ManagerCardTableGift: () =>
    classOf('ManagerCardTableGift')
      .getMe()
      .OpenLay(shopOf(activityRow(630), 1), false, '召唤礼包', SOLD_UNTIL),
  LayKuangHuanRwds: () => {
    // The rewards of the first day, in the order of the query. The states below depend on the
    // position, so at least three rows are needed to see each of them.
    const gifts = GetLB('kuanghuanXsjl_cp').where({ day: 1 });
    // Gives three states by position: row 0 has canget and hasget set, row 1 has canget alone, and
    // the rest have neither. The expression !at is true for position 0 only.
    const shown = gifts.map((tpl, at) => ({ tpl, val: 0, canget: at < 2, hasget: !at }));
    classOf('LayKuangHuanRwds').getMe().OpenLay(shown, 52_000);
  },
  // The 700 and the 70 in the text are set separately, so changing the progress doesn't change the
  // words next to it.
  ManagerCardTableRwd: () =>
    classOf('ManagerCardTableRwd')
      .getMe()
      .OpenLay(activities.rewards(628), 700, '目标奖励', '已经充值70元'),
  // From here to MgrXGShop the samples go through objects held by GlobalRef and not through
  // getMe() of a class, so these objects must already be set up by the running game.
  MgrShiLianTaFormation: () => GlobalRef.s_FormationShiLian.Open(0),
  MgrWuJinFormation: () => GlobalRef.s_WuJingMgr.openAdv(),
  // The list of heroes is the live one of s_YuanZhengMgr, so what can be seen depends on the
  // player's own progress.
  MgrYZFormation: () =>
    GlobalRef.s_YZFormationMgr.OpenByFmt(
      FullFormationDef.FF_YuanZheng,
      GlobalRef.s_YuanZhengMgr.HeroList,
      handler(null, () => {}),
    ),
  MgrKFJJ: () => GlobalRef.s_KF_Race.enter(),
  MgrXGShop: () => GlobalRef.s_XGShop.openType(6, -1, { topfloor: 30 }),
  TipsShop: () =>
    classOf('TipsShop')
      .getMe()
      .open({ tpl: rewardsOf(6603)[0]!, price: { id: 1, count: 500 }, gotted: 0 }),
  LuckChests: () =>
    classOf('LuckChests').getMe().open({
      zhanpantype: 0,
      luckpoint: 340,
      luckboxstate: 1,
      items: [],
      addfreetime: 0,
      freetime: 0,
      playtimesins: 0,
    }),
  TipsLotteRec: () =>
    classOf('TipsLotteRec')
      .getMe()
      .open({
        self: [{ name: '云川', itemid: 207012 }],
        srv: [{ name: 's1.海客', itemid: 480022 }],
      }),
  // The second round before any prize is recorded: bigprize is null and the list of drawn prizes
  // is empty.
  FlipPrizes: () =>
    classOf('FlipPrizes')
      .getMe()
      .open({ state: { type: 0, round: 2, bigprize: null, existprize: [] }, chosen: nothing }),
  PanelFlowerAct: () => classOf('PanelFlowerAct').getMe().open({ type: 1 }),
  MgrActShopPanel: () =>
    classOf('MgrActShopPanel').getMe().open(GetLB('hdmain_cp_utf8').getDetail(4703)!),
  LayFreeCardLink: () => classOf('LayFreeCardLink').getMe().open(rewardsOf(3431)[0]!),
  // Index 13 is the fourteenth reward, so the activity must have at least that many. A shorter
  // list would pass undefined to the panel.
  TipsPreCard: () => classOf('TipsPreCard').getMe().open(rewardsOf(631)[13]!),
  // Finds the pack in two steps: packIds gives the ids of activity 202, and the first of these is
  // looked up again to get the whole row.
  TipsOptbox: () =>
    classOf('TipsOptbox')
      .getMe()
      .open({ pack: GetLB('rmbgifts_cp').getDetail(packIds(202)[0]!)!, done: nothing }),
  // Uses the permanent pass, which can be paid for. Where it is locked, it is shown as unlocked.
  MgrBuyZL: () => {
    const isClosed = !GlobalRef.s_FOpen.FunOK(FunctionID.FID_ZhanLing);
    // Only the first level is needed, so the rest of the list is dropped.
    const [first] = levelsOf(Pass.DAILY, 1);
    // Spreading false adds nothing, so an available pass keeps its own pay value. With a locked
    // one, pay is set to true after the copied fields and replaces theirs. The copy keeps the
    // original level unchanged.
    classOf('MgrBuyZL')
      .getMe()
      .Open({ ...first!, ...(isClosed && { pay: true }) });
  },
  PanelOpRwdChoose: () => classOf('PanelOpRwdChoose').getMe().Open(3),
  // Calls best() anew, as the next sample does, so the two panels don't share one record.
  LayRaceRank: () => classOf('LayRaceRank').getMe().open(best()),
  LayRaceTop3: () => classOf('LayRaceTop3').getMe().open(best()),
  // Covers the results 0 to 3. The points rise with results 1 and 3 and fall with 2 and 0, so both
  // signs are visible.
  LayRaceRec: () =>
    classOf('LayRaceRec')
      .getMe()
      .open({ infos: [report(1, 22), report(2, -11), report(3, 9), report(0, -8)] }),
  // The changes are plus 18 and minus 9. Counting back from the final points gives 1860 and 1049,
  // so new numbers should be altered in pairs to stay plausible.
  LayFightRet: () =>
    classOf('LayFightRet')
      .getMe()
      .open({
        thecode: 0,
        iswin: true,
        items: [{ itemid: 600007, itemcount: 8 }],
        myfinalracepoint: 1878,
        mychangeracepoint: 18,
        mycwincount: 3,
        targetname: 's1.不败小石',
        targetlev: 10,
        targetsex: 1,
        headid: 1031,
        targetchangeracepoint: -9,
        targetfinalracepoint: 1040,
        targetheadframe: 0,
      }),
  PanelIntro: () => classOf('PanelIntro').getMe().showDesc(200510),
  LayYiTiAttr: () => classOf('LayYiTiAttr').getMe().OpenLay({ type: 2, progress: 700, taken: 2 }),
  MgrBeastGrade: () => classOf('MgrBeastGrade').getMe().Open({ level: 10, grade: 1 }, 2),
  LayFlyFight: () => {
    // Looks through the player's own cards for the first whose table row has a value in riseIns.
    const card = GlobalRef.s_CardBagMgr.Cards.find(({ Tpl }) => Tpl.riseIns);
    // A player without such a card sees nothing open.
    if (card) classOf('LayFlyFight').getMe().open({ card });
  },
  MgrBeastReburn: () => classOf('MgrBeastReburn').getMe().openLay({ level: 24, grade: 3 }),
  TipMaidXiuLian: () => classOf('TipMaidXiuLian').getMe().open(firstFriend()),
  LordMaidGift: () => classOf('LordMaidGift').getMe().open(firstFriend()),
  TipLordActed: () => classOf('TipLordActed').getMe().open({ index: 10001 }),
  TipLordBase: () => classOf('TipLordBase').getMe().open(grownLord()),
  LayCastOrder: () => classOf('LayCastOrder').getMe().open(grownLord()),
  LayLordChooseSkill: () => {
    // The first talent row, which is the one that grownLord has already chosen. Here a row is
    // required, since its grade is read next, while grownLord would simply get an empty list.
    const [gift] = GetLB('chooseskill_cp').where({ relicID: 10001 }).filter(isGift);
    // Offers the choices of the same lord at the grade of that talent, so the list and the lord
    // passed below fit together.
    const tpls = choicesAt(10001, gift!.charGrade);
    classOf('LayLordChooseSkill').getMe().open({ tpls, relic: grownLord() });
  },
  // The chosen hero, 101305, has to be one of the three ids in the list. The cast lets the record
  // hold this one field.
  LaySelWish: () =>
    classOf('LaySelWish')
      .getMe()
      .open([101605, 101305, 100105], { selHero: 101305 } as never, '想见谁？', nothing),
  LayCrystalPay: () =>
    classOf('LayCrystalPay')
      .getMe()
      .open({
        title: '唤醒共鸣位',
        words: '它还在休息，现在就唤醒它吗？',
        label: '唤醒',
        prices: priceOfRest,
        // Does nothing, so agreeing in the sample doesn't spend anything through this callback.
        pay: () => {},
      }),
  LayChooseHero: () => classOf('LayChooseHero').getMe().open(1),
  // For a player who has neither hero, own returns the leader twice, and the same card fills both
  // places.
  LayHonourCards: () =>
    classOf('LayHonourCards')
      .getMe()
      .Openlay(0, [own(101305), own(100105)], 1),
  MgrJJLevel: () => {
    // The panel upgrades the hero of the page below.
    const { m_jingJie: page } = GlobalRef;
    // Comes first because openLay below is given no card: the hero has to be set on the page
    // beforehand.
    page.Open(own(101305));
    // The upgrade panel is opened from a callback handed to the page, and not directly after the
    // page's Open.
    page.openThen(handler(null, () => classOf('MgrJJLevel').getMe().openLay()));
  },
  MgrJJPlanName: () => classOf('MgrJJPlanName').getMe().openLay('方案一'),

  // Items
  TipItm: () => classOf('TipItm').getMe().open(item(430031, 45)),
  // Three items here and all ten in the next variant, which is enough for a second row.
  LayGotEasy: () => classOf('LayGotEasy').getMe().OpenLay(won.slice(0, 3)),
  'LayGotEasy 两行': () => classOf('LayGotEasy').getMe().OpenLay(won),
  // Refunds show the list at once, without introducing the rarest hero first.
  LayGotCards: () => classOf('LayGotCards').getMe().OpenLay(called(), { isRefund: true }),
  LayGotLimitCards: () => classOf('LayGotLimitCards').getMe().OpenLay(called(), { isRefund: true }),
  // The id is put on the new item after makeItem has built it, and it is a string.
  LayBatchUseItm: () =>
    classOf('LayBatchUseItm')
      .getMe()
      .BatchUse(Object.assign(item(400007, 20), { i64Id: '1' })),
  TipSellCardSoul: () => classOf('TipSellCardSoul').getMe().open(item(300301, 7)),
  ManagerItemSell: () =>
    classOf('ManagerItemSell')
      .getMe()
      .open4Sell([item(300301, 1)]),
  // Shows the full list with a description and a button to repeat. The repeat callback is empty,
  // so the price of 300 is there for display.
  LayGotItm: () =>
    classOf('LayGotItm')
      .getMe()
      .OpenLay(won, {
        description: short,
        again: handler(null, () => {}),
        againLabel: '再来一次',
        cost: { id: 2, price: 300 },
      }),

  // Chests and exchanges
  SelectTips: () => classOf('SelectTips').getMe().open(item(490011, 8)),
  TipZiXuanBox: () => classOf('TipZiXuanBox').getMe().open(item(490002, 3)),
  // Gets the same item and count as SelectTips above.
  TipChooseBox: () => classOf('TipChooseBox').getMe().open(item(490011, 8)),
  RandomBoxTip: () => classOf('RandomBoxTip').getMe().open(item(490013, 5)),
  TipRndRwdBox: () =>
    classOf('TipRndRwdBox').getMe().open(GetLB('suijicontrol_cp').getDetail(1207)!),
  TipsSkillReset: () =>
    classOf('TipsSkillReset')
      .getMe()
      .open({
        kind: 1,
        job: 0,
        price: 90,
        back: [
          [6, 400],
          [1, 50_000],
        ],
      }),
  // The ranking has no entries, so this shows how the panel looks before anyone has fought the
  // boss.
  TipsClanBossRank: () =>
    classOf('TipsClanBossRank').getMe().open({ boss: firstBoss(), infos: [] }),
  TipsClanBossRwd: () => classOf('TipsClanBossRwd').getMe().open({ boss: firstBoss(), infos: [] }),
  tanhetishi: () =>
    classOf('tanhetishi')
      .getMe()
      .open({ cretName: 's1.奶茶三分糖' } as never),
  // Two attackers with different head ids, because warrior also uses the head as the player's id.
  ClanCommingEnemy: () =>
    classOf('ClanCommingEnemy')
      .getMe()
      .open([warrior('s1.齐天', 1002), warrior('s2.归海', 1009)]),
  ClanFightRebirth: () => classOf('ClanFightRebirth').getMe().open(warrior('s1.齐天', 1002)),
  ClanFightSpeedUp: () => classOf('ClanFightSpeedUp').getMe().open(warrior('s1.齐天', 1002)),
  ClanFightEnd: () =>
    classOf('ClanFightEnd').getMe().open({ clanrank: 2, citynum: 5, killnum: 12, area: 1 }),
  TipExchangeBox: () => classOf('TipExchangeBox').getMe().openLay(item(430037, 45)),

  // Heroes
  ...Object.fromEntries(
    [0, 1, 2, 3, 4, 5, 6, 7, 8].map((tab) => [`MgrHeroLay ${tab}`, () => openHero(tab)]),
  ),
  LayMonCard: () => classOf('LayMonCard').getMe().open(CardUtils.genCard(1001801)),
  LayFashionWatch: () =>
    classOf('LayFashionWatch').getMe().open({ name: '灯会红裳', model: '180350' }),
  MgrHeroReburn: () =>
    classOf('MgrHeroReburn')
      .getMe()
      .open(new EntityCard({ cardid: 100505, lev: 60, insqua: 4 })),
  // The table data is read first, and qhLev is then set on the object that readTbl returns, so the
  // reading can't overwrite it.
  SkillTips: () =>
    classOf('SkillTips')
      .getMe()
      .open(Object.assign(new EntitySkill(20001, 2).readTbl(), { qhLev: 3 })),
  TipSuiPian: () => classOf('TipSuiPian').getMe().open(item(421001, 120)),
  // The id is given twice, once alone and once inside the item. Both must name the same fragment.
  TipComposeHeroes: () => classOf('TipComposeHeroes').getMe().OpenLay(2, 421001, item(421001, 120)),
  MgrUnBindHero: () => classOf('MgrUnBindHero').getMe().TurnOn(),
  LayHeroAbi: () =>
    classOf('LayHeroAbi')
      .getMe()
      .open({ card: hero(100406) }),
  LayHeroComment: () => classOf('LayHeroComment').getMe().open(hero(100406)),
  LayDetails: () => classOf('LayDetails').getMe().open(hero(100406)),
  LayHeroTuJian: () => classOf('LayHeroTuJian').getMe().open(hero(100505)),
  TipHeroStory: () => classOf('TipHeroStory').getMe().open(hero(100505)),
  LayHeroGrade: () => classOf('LayHeroGrade').getMe().open(hero(100406)),
  // The second argument takes the place of the page that would receive the choice. Its
  // UpdateHeroInfo is empty, so picking a hero changes nothing there.
  LayHeroChoose: () =>
    classOf('LayHeroChoose')
      .getMe()
      .Open({ index: 0, camp: 101, star: 5, count: 3, hero: 1 }, { UpdateHeroInfo() {} }),
  TipHeroFashion: () =>
    classOf('TipHeroFashion')
      .getMe()
      .open({ card: hero(100505) }),
  TipFashionUp: () =>
    classOf('TipFashionUp')
      .getMe()
      .open({ card: hero(100505), tpl: skinRow(1005001)!, time: 0, used: true, lev: 1 }),
  MgrFuJiangGrid: () => classOf('MgrFuJiangGrid').getMe().ShowMe(hero(100508), 1, 0),
  TipSisAbi: () => classOf('TipSisAbi').getMe().OpenLay(hero(100508), 0, 5000),
  LayTalentRecommend: () => classOf('LayTalentRecommend').getMe().Open(hero(100110)),
  // The card has one learnt talent, the first of job 0, so that there is something to reset. That
  // job needs at least one talent, because its id is read at once.
  LayTalentReset: () =>
    classOf('LayTalentReset')
      .getMe()
      .Open(new EntityCard({ cardid: 100110, vtalentid: [talentsOfJob(0)[0]!.id] })),
  LayChooseLinkCard: () => classOf('LayChooseLinkCard').getMe().open(own(101305)),
  // The spread turns the pair of ids from linked into two separate arguments. The two samples
  // after it do the same.
  LayPreviewLink: () =>
    classOf('LayPreviewLink')
      .getMe()
      .OpenLay(...linked()),
  LayLinkSucceed: () =>
    classOf('LayLinkSucceed')
      .getMe()
      .OpenLay(...linked()),
  LayBreakLink: () =>
    classOf('LayBreakLink')
      .getMe()
      .OpenLay(...linked()),
  // Takes the id of the card and not the card itself, unlike the sample before it.
  LayPreviewSkill: () => classOf('LayPreviewSkill').getMe().open(own(101305).OId),
  LayGodWeapon: () => classOf('LayGodWeapon').getMe().open(artifact()),
  LayGodWeaponInten: () => classOf('LayGodWeaponInten').getMe().open(artifact()),
  LayGodWeaponReburn: () => classOf('LayGodWeaponReburn').getMe().open(artifact()),
  LayGodWeaponTurn: () => classOf('LayGodWeaponTurn').getMe().open(artifact()),
  TipsFmtShape: () => classOf('TipsFmtShape').getMe().open({ saveFmtShape: 1 }),
  // Five fighters with a camp and nothing else: one of camp 0 and two each of camps 1 and 3.
  LayCampAbi: () =>
    classOf('LayCampAbi')
      .getMe()
      .OpenLay([0, 1, 1, 3, 3].map((camp) => ({ camp }))),
  MgrHeroAttrsInfo: () => classOf('MgrHeroAttrsInfo').getMe().open(hero(100406)),
  TipBasicHeroInfo: () => classOf('TipBasicHeroInfo').getMe().open(hero(100406)),
  MgrcardTips: () => classOf('MgrcardTips').getMe().open(hero(100406)),
  ReinMaster: () =>
    classOf('ReinMaster')
      .getMe()
      .open(new EntityCard({ cardid: 100105 })),
  // All five attributes have the value 250, so any difference in how they are written comes from
  // their type.
  SimpleAttrPanel: () =>
    classOf('SimpleAttrPanel')
      .getMe()
      .ShowMe([1, 2, 3, 20, 30].map((type) => ({ type, value: 250 }))),

  // Equipment and ornaments
  TipEquips: () => classOf('TipEquips').getMe().Open(piece(300501), true),
  TipLingBao: () => classOf('TipLingBao').getMe().Open(piece(300625)),
  MgrLingBaoInten: () => classOf('MgrLingBaoInten').getMe().open(piece(300625)),
  // Sets param1 on the finished item. This is harmless to other samples, since piece makes a new
  // item on each call.
  MgrLBChongZhu: () =>
    classOf('MgrLBChongZhu')
      .getMe()
      .open(Object.assign(piece(300625), { param1: 12 })),
  LayMerageAll: () =>
    classOf('LayMerageAll')
      .getMe()
      .open({
        made: [
          { id: 300301, count: 2 },
          { id: 300401, count: 1 },
        ],
        gold: 86000,
        done: handler(null, () => {}),
      }),
  'TipEquips 最多内容': () => classOf('TipEquips').getMe().Open(piece(300701)),
  TipEquipInten: () => classOf('TipEquipInten').getMe().open(piece(300501)),
  TipEquipGrade: () => classOf('TipEquipGrade').getMe().open(piece(300401)),
  // This class is reached through its me property and not through getMe().
  LayEquipRedo: () => classOf('LayEquipRedo').me.open(piece(300501)),
  LayGemTip: () => classOf('LayGemTip').getMe().open(gem(350104, 2)),
  'LayGemTip 最高等级': () => classOf('LayGemTip').getMe().open(gem(350010, 10)),
  TipGemTuPo: () => classOf('TipGemTuPo').getMe().open(gem(350004, 0)),
  'TipGemTuPo 最高等级': () => classOf('TipGemTuPo').getMe().open(gem(350110, 0)),
  TipGemDiaoKe: () => classOf('TipGemDiaoKe').getMe().open(gem(350004, 2)),
  TipGemYiJian: () => classOf('TipGemYiJian').getMe().openByQuery(),
  RuneTips: () => classOf('RuneTips').getMe().open(amulet(390412, 9)),
  'RuneTips 一个技能': () => classOf('RuneTips').getMe().open(amulet(390001, 0)),
  RuneFreePanel: () => classOf('RuneFreePanel').getMe().TurnOn(),
  SelectRunePanel: () => classOf('SelectRunePanel').getMe().TurnOn(),
  RuneSkillPanelLeadrole: () => classOf('RuneSkillPanelLeadrole').getMe().TurnOn(),
  XinPianFenJieList: () => classOf('XinPianFenJieList').getMe().TurnOn(),
  GraphTips: () => classOf('GraphTips').getMe().open(inscription(511005)),
  'GraphTips 技能': () => classOf('GraphTips').getMe().openIndex(inscription(514001), 12),
  RecastPanel: () => classOf('RecastPanel').getMe().TurnOn(),
  Lingshitip: () => classOf('Lingshitip').getMe().openlay(item(360001), false),
  LingshiTips: () => classOf('LingshiTips').getMe().Open(ornament(360002)),
  MgrLingShiOp: () => classOf('MgrLingShiOp').getMe().open(ornament(360014)),
  LayYZStage: () => {
    // The positions 0, 4 and 5 leave gaps, and the same number also decides the card and the
    // health below.
    const infos = [0, 4, 5].map((pos) => {
      // The remainder by 4 keeps the ids within a small range: positions 0 and 4 both give
      // 10000371, and position 5 gives 10000372.
      const _info = { cardid: 10000371 + (pos % 4), cardlev: 37 } as never;
      // Health follows the position, out of 5: the first fighter has 0, the second 4 and the third
      // is full. This shows a fallen, a wounded and an unhurt one together.
      return { _info, pos, robot: true, nowHP: pos, maxHP: 5 };
    });
    const foe = { id: 102, pos: 0, subId: 2, szName: '早起的船夫', scoreVal: 36769 };
    classOf('LayYZStage')
      .getMe()
      .ShowStage({ ...foe, infos, zhenfatype: 0, zhenfalev: 0 });
  },
  LayYZShop: () => {
    // Only the last of the five goods, 105, passes the test for bBuy, so one sold item stands
    // beside four that are for sale.
    const goods = [101, 102, 103, 104, 105].map((nIndex) => ({
      nIndex,
      i64Id: 0,
      bBuy: nIndex > 104,
    }));
    classOf('LayYZShop').getMe().open({ goods, subID: 1, pos: 0 });
  },
  AdventureShop: () => {
    // Here the position decides: the third item is sold. The ids in i64Id run from 1 to 3, whereas
    // the goods of LayYZShop have 0.
    const goods = [201, 203, 205].map((nIndex, at) => ({ nIndex, i64Id: at + 1, bBuy: at > 1 }));
    classOf('AdventureShop').getMe().checkShowGoods({ goods });
  },
  AdventureReport: () => {
    // Builds one stop of each kind by arithmetic: kind 1 gives event 101 with outcome 1011, and
    // kind 6 gives event 601 with outcome 6011.
    const stops = [1, 2, 3, 4, 5, 6].map((kind) => ({
      event: kind * 100 + 1,
      outcome: kind * 1000 + 11,
    }));
    const items = [206191, 480001, 206189, 207068].map((itemid) => ({ itemid, itemcount: 2 }));
    // A last stop with event and outcome 0 is added by hand, so the panel also has to deal with a
    // stop that matches none of the six kinds.
    classOf('AdventureReport')
      .getMe()
      .open({ stops: [...stops, { event: 0, outcome: 0 }], items });
  },
  LayYZTavern: () => {
    const infos = [100305, 102505, 100805].map((cardid, nId) => ({
      info: { cardid, lev: 40 } as never,
      nId,
    }));
    classOf('LayYZTavern').getMe().open({ infos, subId: 1, pos: 0 });
  },
  LayYZRestore: () => classOf('LayYZRestore').getMe().ShowYZRestore(1, 0, true, 1),
  LayLingshiXL: () => classOf('LayLingshiXL').getMe().OpenLay(tenTimes(360001)),
  LayLingshiJD: () => classOf('LayLingshiJD').getMe().OpenLay(tenTimes(360001)),
  LayLingShiQHChoose: () =>
    classOf('LayLingShiQHChoose').getMe().Open({ id: 430034, most: 5, none: '' }),
  MgrLingShiTrans: () => classOf('MgrLingShiTrans').getMe().open(ornament(360014)),
  LingShidazao: () => classOf('LingShidazao').getMe().open(item(430051)),
  LayLingshiResolve: () => classOf('LayLingshiResolve').getMe().TurnOn(),
  // The first argument is left undefined, so the panel is opened with the returned items alone.
  LayLingShiReburn: () =>
    classOf('LayLingShiReburn')
      .getMe()
      .openlay(undefined, [item(600055, 200), item(206087, 3)]),

  // Fates
  TipMingGe: () =>
    classOf('TipMingGe')
      .getMe()
      .open({ data: fate(370001, 3), pos: 5 }),
  'TipMingGe 两种属性': () =>
    classOf('TipMingGe')
      .getMe()
      .open({ data: fate(370041, 10) }),
  TipsFateEquip: () => classOf('TipsFateEquip').getMe().open({}),
  LayMGEatChoose: () => {
    // The first entry of the player's real bag, since this panel is opened by the id of something
    // owned.
    const [target] = GlobalRef.s_MingGe.Bag.values();
    // An empty bag gives no target, and nothing opens. Otherwise the raw record is wrapped by
    // fateEntry, just as fate does for sample data.
    if (target) classOf('LayMGEatChoose').getMe().OpenByOID(fateEntry(target), 0);
  },
  MgrFateUpGrade: () => classOf('MgrFateUpGrade').getMe().openLay(fate(370001, 3)),
  'MgrFateUpGrade 两种属性': () => classOf('MgrFateUpGrade').getMe().openLay(fate(370041, 3)),
  LayTipDiv: () =>
    classOf('LayTipDiv')
      .getMe()
      .open({ lamp: GetLB('zhanbu_cp').getDetail(3)!, price: 20, left: 2 }),
  LayFusions: () =>
    classOf('LayFusions')
      .getMe()
      .open(() => {}),

  // Unique skills and cubes
  JueXueAttrs: () => classOf('JueXueAttrs').getMe().open({ totalCount: 14 }),
  JueXueTips: () => classOf('JueXueTips').getMe().open(skillAt(20001, 2)!),
  'JueXueTips 未学会': () => classOf('JueXueTips').getMe().open(skillAt(20009, 0)!),
  'JueXueTips 最高等级': () => classOf('JueXueTips').getMe().open(skillAt(20003, 6)!),
  JueXueUse: () => classOf('JueXueUse').getMe().open(skillAt(20003, 3)!),
  LayCubeTips: () => classOf('LayCubeTips').getMe().OpenLay(2, cube(380004)),
  LayCubeUp: () => classOf('LayCubeUp').getMe().OpenLay(cube(380002)),
  LayCubeUpGrade: () => classOf('LayCubeUpGrade').getMe().OpenLay(cube(380003)),
  // The refund is worked out from the cube's own info, so it follows the level and order that the
  // cube helper sets.
  LayCubeReset: () =>
    classOf('LayCubeReset')
      .getMe()
      .OpenLay(refundOfReset(cube(380001).info), 0),
  MgrXdCond: () => GlobalRef.s_xdCD.OpenType(55001),
  MgrAchGuideTip: () => GlobalRef.s_xdMT.openCarry(allAchievements()[4]!),
  MgrPushTips: () => GlobalRef.s_cjTS.openCarry(GetLB('chengjiu_cp').getDetail(206)!),
  MgrXdTip: () => classOf('MgrXdTip').getMe().open(55001),
  LayNeonTips: () => classOf('LayNeonTips').getMe().OpenLay({ itemid: 2006, itemcount: 2 }),
  LayGotNeonRwd: () =>
    classOf('LayGotNeonRwd')
      .getMe()
      .OpenLay([2006, 2004].map((itemid) => ({ itemid, itemcount: 1 }))),
  NewCardFightDetail: () => classOf('NewCardFightDetail').getMe().TurnOn(),
  // Entries of four event types. Types 3 and 5 leave the second parameter at 0, while 1 and 4 use
  // both.
  LayNeonLog: () =>
    classOf('LayNeonLog')
      .getMe()
      .OpenLay([
        { eventtype: 1, parm1: 130, parm2: 2003 },
        { eventtype: 3, parm1: 2008, parm2: 0 },
        { eventtype: 4, parm1: 2006, parm2: 390 },
        { eventtype: 5, parm1: 2002, parm2: 0 },
      ]),
  MgrNeonGifts: () => classOf('MgrNeonGifts').getMe().TurnOn(),
  // The amulet's trade data is spread first, so the limits and the request below win over fields
  // of the same name.
  LayBourseTip: () =>
    classOf('LayBourseTip')
      .getMe()
      .open({
        ...tradedAmulet(amulet(390410, 5)),
        minCount: 1,
        maxCount: 12,
        // Returns a fixed query instead of building one from the panel's state.
        request: () => ({ querytype: 0 }),
      }),
  LayBoursePage: () => classOf('LayBoursePage').getMe().open(12),
  LayBourseGo: () => classOf('LayBourseGo').getMe().TurnOn(),
  // map passes the position as the second argument, which deal uses to make the three entries
  // differ.
  MgrBourseLog: () => classOf('MgrBourseLog').getMe().open([300501, 360001, 390410].map(deal)),
};

/**
 * Each later entry is 30000 seconds older and 220 cheaper: 860, 640, 420. The logtype alternates
 * between 0 and 1. A fifth entry would get a price of minus 20, so a longer list needs a smaller
 * step.
 */
const deal = (itemid: number, index: number) => ({
  logtype: index % 2,
  playeroid: 0,
  itemoid: 0,
  itemid,
  cnt: 1,
  timelog: 1766490845 - index * 30000,
  money: 860 - 220 * index,
});

/** Opens the hero panel with a hero of the line-up. */
function openHero(tab: number) {
  // The panel is opened by the id of a card the player owns, so a made-up hero wouldn't do here.
  const [fighter] = CardUtils.getLineUp(0);
  // Without a fighter in the line-up, none of the hero tabs opens.
  if (fighter) classOf('MgrHeroLay').getMe().OpenCardTabByOid(fighter.OId, tab);
}

/**
 * Wraps a raw record in the form the fate panels take. The experience is the same 200 at each
 * level.
 */
const fate = (baseId: number, level: number) => fateEntry({ baseId, level, expVal: 200 });
/**
 * Callers that need the raw record, such as LayCubeReset, read it back from info.
 */
const cube = (cubeidx: number) => entryOf({ oid: 0, cubeidx, lev: 12, orderlv: 2 });
/**
 * A made-up hero who isn't in the player's bag. Panels that look a card up by its id need own
 * instead.
 */
const hero = (cardid: number) => new EntityCard({ cardid, lev: 42, insqua: 3 });
/** The player's hero, or the leader if the player doesn't have that one. */
const own = (cardid: number) =>
  CardUtils.getCardsById(cardid)[0] ?? CardUtils.getCard(GlobalData.data.LeaderID)!;
/**
 * The const assertion keeps this a pair and not a list of unknown length, which lets callers
 * spread it into two parameters.
 */
const linked = () => [own(101305).OId, own(100105).OId] as const;
/**
 * Adds param1 to a fresh piece, so the four artifact samples don't affect one another.
 */
const artifact = () => Object.assign(piece(300611), { param1: 3 });

/** An amulet with all attributes and skills that it can have. */
function amulet(baseid: number, lev: number): SkyBook {
  // The row must exist, because the attributes and skills below are read from it.
  const row = amuletRow(baseid)!;
  // Runs twice, from place 0 for the basic attributes and from PLACES for the additional ones. At
  // each place the first choice is taken. A place without choices returns an empty list, which
  // flatMap drops, so it leaves no gap.
  const [attrs = [], attrsPlus = []] = [0, PLACES].map((first) =>
    choicesOf(row, first).flatMap(([choice]) =>
      choice ? { attrtype: choice.type, attrvalue: choice.value } : [],
    ),
  );
  // Each cell holds at most one pair of skill and level. An empty cell becomes an empty list and
  // disappears, so an amulet with just skill1 gets one skill and not a blank second one.
  const skills = [row.skill1, row.skill2].flatMap((cell) => {
    const [itemid, itemcount] = pairIn(cell) ?? [];
    return itemid ? { itemid, itemcount: itemcount! } : [];
  });
  // SkyBook takes a list of attribute sets, so the single set is wrapped in an array.
  const dattrs = [{ attrs, attrsPlus, skills }];
  return new SkyBook({ onlyid: 0, pos: 0, baseid, lev, exp: 0, dattrs });
}
/**
 * A function declaration, so it is usable anywhere in the module, even above this point. Without a
 * count it makes one item.
 */
function item(id: number, count = 1): EntityItem {
  return makeItem(id, count);
}

/** A strengthened piece of equipment with a gem, and half of its casting progress. */
function piece(id: number): EntityItem {
  // The gem's level agrees with the last two digits of its id, 350005 and 5, which is the rule
  // that the gem helper follows.
  const gems = [{ gemonlyid: 1, gemitemid: 350005, lev: 5, ExpandLev: 0 }];
  // The highest level reached, 15, is above the current 13, as it can't sensibly be lower.
  const given = { i64Id: 1, swlev: 13, swhislev: 15, nparm: 500, gems };
  // The fields are put on the entity before GetItemData gets it, so that the call works with the
  // strengthened item and not a bare one.
  return ItemUtils.GetItemData(Object.assign(new EntityItem(id), given));
}

/**
 * Takes the level from the last two digits of the id: 350104 gives 4 and 350010 gives 10. An id
 * that ends in 00 would give level 0.
 */
const gem = (gemitemid: number, ExpandLev: number) =>
  new EntityGem({ gemitemid, gemonlyid: 1, lev: gemitemid % 100, ExpandLev });

const inscription = (baseId: number) => new EntityInscription({ onlyId: 1, baseId });

function ornament(baseid: number) {
  // One basic attribute and three extra ones. The extra ones share the value 150 and differ in
  // type.
  const attr = {
    baseattr: { attrtype: 1, attrvalue: 2170 },
    exattrs: [1, 2, 20].map((attrtype) => ({ attrtype, attrvalue: 150 })),
  };
  // The current level equals the maximum of 3, so the ornament counts as fully strengthened.
  const info = { baseid, onlyid: 1, intenlv: 3, MaxIntenLv: 3, attr };
  // Returns the raw data and a matching item under two names. Both are built from the same baseid,
  // so they can't drift apart.
  return { info, infos: item(baseid) };
}

/** Ten identical results of refining an ornament. */
function tenTimes(baseid: number) {
  // Takes just the raw data and leaves the item that ornament also builds.
  const { info } = ornament(baseid);
  // Fields that the refining panels need beyond those of ornament. The two null values mean that
  // no earlier result is waiting to be saved.
  const more = { XLCount: 0, cuilianlv: 0, unsavexl: null, unsavejd: null };
  // fill puts the same object into all ten places, and it is also the ornament's own attr. A panel
  // that changed one result would change the others and the ornament too.
  return { ornament: { ...info, ...more }, hero: 0, results: Array(10).fill(info.attr) };
}

/** The gate of a town: its defenders, its yields, and what can be looted. */

import { handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { TownAsk } from '#logic/entity/territories';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable } from '#logic/tables/CmnTable';
import type { stDisplayInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipBox } from '../msgBox/TipBox';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { JieDouFormat } from './JieDouFormat';
import { JieDouListPanel } from './JieDouListPanel';
import { guardsOf, heapOf, isSafe, ownerOf, type Town, yieldsOf } from './towns';

/**
 * The share of goods that can be looted is configured in ten-thousandths: 3000 would mean 0.3.
 */
const UNIT = 10_000;
const [NO_GUILD, WHO_WINS, NOBODY_HERE, GATE, FIGHT, STAY] = [
  200767, 200768, 200769, 200772, 100266, 200803,
];
const [OWN, PROTECTED, ENDS_TRUCE, POWER] = [200773, 200774, 200776, 200801];
const NO_TRIES = 6;
/** Purpose of an attack. */
const Aim = { LOOT: 0, TOWN: 1 } as const;
/**
 * Height of the window, height of the part for loot, which only towns with an owner have, and
 * positions of the buttons, in pixels.
 */
const HEIGHT = 850;
const LOOT = 150;
/**
 * The button for taking the town is placed relative to the centre: 480 - 345 puts it 135 pixels to
 * the right when the loot button is beside it.
 */
const MIDDLE = 345;
const BESIDE = 480;

interface AtGate {
  town: Town;
  /** Undefined if the server had no data. */
  owner?: stDisplayInfo | undefined;
}

/**
 * Draws the gate from the town and its owner's data, then leads an attack through its steps:
 * `attack` checks and warns, `chooseTeam` opens the line-up, and `send` makes the request. The
 * town, the aim and the letter are handed on as arguments, so later steps don't read the panel's
 * data again.
 */
export class JieDouChaPanel extends TipsCmn<Views['xunBao/xunbao3'], AtGate> {
  constructor() {
    super(view('xunBao/xunbao3'));
  }

  showMe(town: Town, owner?: stDisplayInfo) {
    this.open({ town, owner });
  }
  override InitLay() {
    StageMgr.GetMe().UnMutex(JieDouFormat.getMe(), this);
  }

  override Draw() {
    const { town, owner } = this.m_Data!;
    const lay = this.uiView!;
    const isHeld = !!ownerOf(town);
    lay.labPanelTitle.text = LT(isHeld ? GATE : FIGHT);
    lay.labTown.text = `${town.row.name}的守军`;
    lay.box1.visible = lay.ldBox.visible = lay.btnLueDuo.visible = isHeld;
    lay.boxGuards.visible = !isHeld;
    // 850 pixels with an owner, 700 without, as the part for loot is hidden then.
    lay.height = isHeld ? HEIGHT : HEIGHT - LOOT;
    lay.guaiCP.text = LT(POWER) + StrUtils.ToPower(town.row.cp);
    lay.listCard.array = guardsOf(town, owner);
    lay.listRwd.array = yieldsOf(town.row);
    lay.labTip.text = LT(isHeld ? WHO_WINS : NOBODY_HERE);
    lay.btnCha.label = LT(isHeld ? STAY : FIGHT);
    lay.btnCha.centerX = isHeld ? BESIDE - MIDDLE : 0;
    if (isHeld) this.drawOwner(town);
  }
  /**
   * Needs a town with an owner, since it reads `city` without a check. The owner's display data
   * can still be missing, hence the fallbacks for `host`.
   */
  private drawOwner({ city }: Town) {
    const lay = this.uiView!;
    const [host] = city!.simpledis;
    lay.imgIcon.dataSource = {
      id: city!.playeroid,
      level: host?.lev ?? '',
      headId: host?.headId ?? 0,
      frameId: host?.headframeid ?? 0,
    };
    lay.labName.text = playerName(host?.myname ?? '');
    lay.labVIPLev.text = host?.viplev ? StrUtils.GetShopVip(host.viplev) : '';
    lay.labVIPLev.visible = PlatformInterface.getMe().canPay();
    // An empty guild name falls through to the text for players without a guild.
    lay.labClan.text = playerName(host?.clanname ?? '') || LT(NO_GUILD);
    // The power shown is that of the line-up which defends this town, not the owner's highest.
    const power = host?.fightscore[city!.defformation] ?? 0;
    lay.labCP.text = LT(POWER) + StrUtils.ToPower(power);
    lay.listItem.array = heapOf(city!.ungot, GlobalID.getVal(GameValue.townLoot) / UNIT);
    lay.labNoLoot.visible = !lay.listItem.array.length;
  }

  protected override taps(): Taps<'xunBao/xunbao3'> {
    return { btnCha: () => this.attack(Aim.TOWN), btnLueDuo: () => this.attack(Aim.LOOT) };
  }
  /**
   * The order of checks matters: the player's own town is refused before its protection is looked
   * at, and costs are mentioned only for an attack that can take place.
   */
  private attack(aim: number) {
    const { town } = this.m_Data!;
    const isHeld = !!ownerOf(town);
    if (ownerOf(town) === LoginDefine.s_LoginOnlyID) return TipMsg.messageLocal(OWN);
    if (isHeld && isSafe(town)) return TipMsg.messageLocal(PROTECTED);
    // 0 while free tries are left, otherwise the item id of the letter that pays for the attack.
    // The same value goes to the server as `parm4`.
    const letter = GlobalRef.jieDouManager.tries > 0 ? 0 : GlobalID.getVal(GameValue.townLetter);
    if (letter && !GlobalData.data.GetBag.GetItemCnt(letter)) {
      return TipMsg.StrErr('31.177', NO_TRIES);
    }
    const chooses = handler(this, this.chooseTeam, [town, aim, letter]);
    // Up to two warnings: a letter will be used, and the player's own protection is at stake,
    // which concerns only attacks on towns with an owner. Without warnings the line-up opens at
    // once.
    const costs = [
      letter ? `次数用完了，这次要用1张${CmnTable.GetItemLB(letter)!.name}。` : '',
      isHeld && JieDouListPanel.getMe().isProtect ? LT(ENDS_TRUCE) : '',
    ].filter(Boolean);
    if (costs.length) TipBox.STip(costs.join('<br/>'), chooses);
    else chooses.run();
  }
  private chooseTeam(town: Town, aim: number, letter: number) {
    const send = handler(this, this.send, [town, aim, letter]);
    JieDouFormat.getMe().Open(CardFormatDefine.NCFT_SF_ATTACK, send);
  }
  private send({ row, city }: Town, parm3: number, parm4: number) {
    const where = { parm1: row.type, parm2: row.index, parm3, parm4 };
    // An attack on a held town names the owner whom the player saw at the gate; one on a free town
    // goes against the guards.
    const whose = city?.playeroid
      ? { querytype: TownAsk.fightOwner, parm64_1: city.playeroid }
      : { querytype: TownAsk.fightGuards };
    this.send2svr('31.214', { ...where, ...whose });
  }
}

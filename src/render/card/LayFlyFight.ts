/** Before a hero stands up to the thunder: who stands with him, and what comes out of the clouds. */

import { classOf } from '#classes';
import { CardFormatDefine } from '#enmu/card';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { lineUps } from '#logic/entity/LineUps';
import { starRule } from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { crossWith } from '../battle/crossedHero';
import { Patience } from '../Patience';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { isLinked } from './formation/Filler';

const LINE_UP = CardFormatDefine.CardFormatDefine_TEMP_FEISHENG;
const POWER = 100303;
const PLACES = 9;
/** Where he and his friend stand unless the player has said otherwise. */
const HIS_PLACE = 4;
const FRIENDS_PLACE = 5;
const MOST_FIGHTERS = 2;
const FIRST_SHAPE = 1;

export class LayFlyFight extends TipsCmn<Views['feishengtiaozhan'], { card: EntityCard }> {
  private readonly patience = new Patience();

  constructor() {
    super(view('feishengtiaozhan'));
  }

  protected override takes(): Takes {
    return { '7.23': this.answered };
  }
  /** The fight has begun, or the server says why not. */
  private answered({ thecode }: { thecode: number }) {
    this.patience.answered();
    TipMsg.StrErr('7.23', thecode);
  }
  override Closed() {
    this.patience.answered();
  }
  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { hideSheildTip: true });
  }

  /** The line-up has come from the server. */
  refresh() {
    this.Draw();
  }
  override Draw() {
    this.drawOwn();
    this.drawFoes();
  }

  private drawOwn() {
    const { labName1, labCP1, boxLeft } = this.uiView!;
    const team = this.team();
    const heroes = Object.values(team);
    labName1.text = playerName(LoginDefine.s_LoginRoleStr);
    labCP1.text = LT(POWER) + StrUtils.ShowCoinStr(heroes.reduce((sum, { CP2 }) => sum + CP2, 0));
    boxLeft.dataSource = seats(team);
  }

  /** Who stands where. A hero who isn't in the line-up yet is put there, with a friend at his side. */
  private team(): Record<number, EntityCard> {
    const { card } = this.m_Data!;
    const saved = Object.values(lineUps.of(LINE_UP).heroes).flatMap(({ cardonlyid, postype }) => {
      const hero = CardUtils.getCard(cardonlyid);
      return hero ? [[postype, hero] as const] : [];
    });
    const isHis = saved.some(([, hero]) => hero.OId === card.OId);
    if (isHis && saved.length <= MOST_FIGHTERS) return Object.fromEntries(saved);
    const team: Record<number, EntityCard> = { [HIS_PLACE]: card };
    const friend = card.isLeader() ? strongestFriend(card) : leader();
    if (friend) team[FRIENDS_PLACE] = friend;
    this.save(team);
    return team;
  }

  private save(team: Readonly<Record<number, EntityCard>>) {
    const cardids = Object.entries(team).map(([place, { OId: cardonlyid }]) => ({
      cardonlyid,
      belongtype: LINE_UP,
      postype: Number(place),
    }));
    const { lord } = lineUps.of(LINE_UP);
    this.send2svr('7.2', {
      ftype: LINE_UP,
      cardids,
      godweaponindex: lord && GlobalRef.s_Lord.getData(lord).index,
      zhenxingindex: FIRST_SHAPE,
    });
  }

  private drawFoes() {
    const { labName2, labCP2, boxRight, listRwds } = this.uiView!;
    const { riseIns } = this.m_Data!.card.Tpl;
    const places = IntPair.parseToArray(GetLB('shuaguai_cp').getDetail(riseIns)?.monInfo ?? '');
    const power = places.reduce(
      (sum, { first }) => sum + GetLB('guaiwu_cp').getDetail(first)!.cp,
      0,
    );
    labName2.text = GetLB('fightfuben_cp').getDetail(riseIns)?.name ?? '';
    labCP2.text = LT(POWER) + StrUtils.ShowCoinStr(power);
    const foes = places.map(({ first, second }) => [second, CardUtils.genCard(first)] as const);
    boxRight.dataSource = seats(Object.fromEntries(foes) as never);
    const next = starRule(this.m_Data!.card.CardID)?.starTpl.newID ?? 0;
    const { riseRwd = '' } = GetLB('cards_cp').getDetail(next) ?? {};
    listRwds.array = IntPair.parseToArray(riseRwd).map((one) => ItemUtils.GetItemData(one));
  }

  protected override taps(): Taps<'feishengtiaozhan'> {
    const { OId } = this.m_Data!.card;
    return {
      btnFormat: () => classOf('MgrFlyFormation').getMe().openFor(OId),
      btnChlg: () => {
        if (this.patience.ask()) {
          crossWith(OId);
          this.send2svr('7.22', { cardonlyid: OId });
        }
      },
    };
  }
}

const leader = () => CardUtils.getCard(GlobalData.data.LeaderID);

function strongestFriend(hero: EntityCard): EntityCard | undefined {
  const friends = EntityCardMgr.getMe().Cards.filter(
    (one) => one.Sign !== hero.Sign && !isLinked([hero], one),
  );
  return friends.sort((one, other) => other.CP2 - one.CP2)[0];
}

function seats(team: Readonly<Record<number, EntityCard>>) {
  return Array.from({ length: PLACES }, (_, place) => team[place] ?? null);
}

/** Before a hero stands up to the thunder: who stands with him, and what comes out of the clouds. */

import { classOf } from '#classes';
import { CardFormatDefine } from '#enmu/card';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { ItemTool } from '#logic/entity/ItemTool';
import { lineUps } from '#logic/entity/LineUps';
import { starRule } from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { crossWith } from '../battle/crossedHero';
import { TipMsg } from '../tips/TipMsg';
import { type ComingFight, FightWindow, foesOf, type Team, teamOf } from '../windows/FightWindow';
import { isLinked } from './formation/Filler';

const LINE_UP = CardFormatDefine.CardFormatDefine_TEMP_FEISHENG;
const TITLE = '渡劫';
/** Where he and his friend stand unless the player has said otherwise. */
const HIS_PLACE = 4;
const FRIENDS_PLACE = 5;
const MOST_FIGHTERS = 2;
const FIRST_SHAPE = 1;

export class LayFlyFight extends FightWindow<{ card: EntityCard }> {
  protected override takes(): Takes {
    return { '7.23': this.answered };
  }
  /** The fight has begun, or the server says why not. */
  private answered({ thecode }: { thecode: number }) {
    TipMsg.StrErr('7.23', thecode);
  }

  protected shown(): ComingFight {
    const { Tpl, CardID } = this.m_Data!.card;
    const next = starRule(CardID)?.starTpl.newID ?? 0;
    const { riseRwd = '' } = GetLB('cards_cp').getDetail(next) ?? {};
    return {
      title: TITLE,
      insid: Tpl.riseIns,
      foe: foesOf(Tpl.riseIns, MOST_FIGHTERS),
      rewards: ItemTool.Parse2Itm(riseRwd),
      own: this.team(),
    };
  }

  /** Who stands where. A hero who isn't in the line-up yet is put there, with a friend at his side. */
  private team(): Team {
    const { card } = this.m_Data!;
    const saved = lineUps.of(LINE_UP).heroes;
    const isHis = Object.values(saved).some(({ cardonlyid }) => cardonlyid === card.OId);
    if (isHis && Object.keys(saved).length <= MOST_FIGHTERS) return teamOf(LINE_UP);
    const friend = card.isLeader() ? strongestFriend(card) : leader();
    const team: Record<number, EntityCard> = { [HIS_PLACE]: card };
    if (friend) team[FRIENDS_PLACE] = friend;
    this.save(team);
    return team;
  }

  private save(team: Team) {
    const cardids = Object.entries(team).map(([place, { OId: cardonlyid }]) => ({
      cardonlyid,
      belongtype: LINE_UP,
      postype: Number(place),
    }));
    const { lord } = lineUps.of(LINE_UP);
    this.send2svr('7.2', {
      ftype: LINE_UP,
      cardids,
      godweaponindex: lord && EntityLeadroleMgr.getMe().getData(lord).index,
      zhenxingindex: FIRST_SHAPE,
    });
  }

  protected override arrange() {
    classOf('MgrFlyFormation').getMe().openFor(this.m_Data!.card.OId);
  }
  protected fight() {
    const { OId: cardonlyid } = this.m_Data!.card;
    crossWith(cardonlyid);
    this.send2svr('7.22', { cardonlyid });
  }
}

const leader = () => CardUtils.getCard(GlobalData.data.LeaderID);

function strongestFriend(hero: EntityCard): EntityCard | undefined {
  const friends = EntityCardMgr.getMe().Cards.filter(
    (one) => one.Sign !== hero.Sign && !isLinked([hero], one),
  );
  return friends.sort((one, other) => other.CP2 - one.CP2)[0];
}

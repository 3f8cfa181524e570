/** Before a hero stands up to the thunder: who stands with him, and what comes out of the clouds. */

import { classOf } from '#classes';
import { CardFormatDefine } from '#enmu/card';
import type { Takes } from '#frame/Notice';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { ItemTool } from '#logic/entity/ItemTool';
import { starRule } from '#logic/entity/starRules';
import { crossWith } from '../battle/crossedHero';
import { TipMsg } from '../tips/TipMsg';
import { type ComingFight, FightWindow, foesOf, type Team } from '../windows/FightWindow';
import { Draft } from './formation/Draft';
import { RiseField } from './rise/RiseField';

const LINE_UP = CardFormatDefine.CardFormatDefine_TEMP_FEISHENG;
const TITLE = '渡劫';
const HAD = '奖励已经领过了';
/** Where he and his friend stand unless the player has said otherwise. */
const HIS_PLACE = 4;
const FRIENDS_PLACE = 5;
const MOST_FIGHTERS = 2;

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
    const { goods, isHad } = RiseField.getMe().rewardOf(starRule(CardID)?.starTpl.newID ?? 0);
    return {
      title: TITLE,
      insid: Tpl.riseIns,
      foe: foesOf(Tpl.riseIns, MOST_FIGHTERS),
      rewards: ItemTool.Parse2Itm(goods),
      ...(isHad && { rewardsTitle: HAD }),
      own: this.team(),
    };
  }

  /** Who stands where. A hero who isn't in the line-up yet is put there, with a friend at his side. */
  private team(): Team {
    const { card } = this.m_Data!;
    const draft = new Draft(classOf('MgrFlyFormation').getMe());
    draft.load(LINE_UP);
    if (!draft.ids.includes(card.OId) || draft.ids.length > MOST_FIGHTERS) {
      draft.heroes = {};
      // A deputy can't: the server says so when he sets out.
      if (!draft.add(card, HIS_PLACE)) return { [HIS_PLACE]: card };
      const friend = friendsOf(card).find((one) => !draft.whyNot(one));
      if (friend) draft.add(friend, FRIENDS_PLACE);
      draft.save();
    }
    return draft.team;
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

/** The leader goes with all others; with him the strongest does. */
function friendsOf(hero: EntityCard): EntityCard[] {
  const all = EntityCardMgr.getMe().Cards;
  if (!hero.isLeader()) return all.filter((one) => one.isLeader());
  return all.filter((one) => one !== hero).sort((one, other) => other.CP2 - one.CP2);
}

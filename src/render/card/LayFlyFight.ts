/** Shows the trial for a star beyond ten: the hero with a companion, and the enemies. */

import { classOf } from '#classes';
import { CardFormatDefine } from '#enmu/card';
import type { Takes } from '#frame/Notice';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { thingsOf } from '#logic/entity/ItemTool';
import { starRule } from '#logic/entity/starRules';
import { crossWith } from '../battle/crossedHero';
import { TipMsg } from '../tips/TipMsg';
import { type ComingFight, FightWindow, foesOf, type Team } from '../windows/FightWindow';
import { Draft } from './formation/Draft';
import { RiseField } from './rise/RiseField';

const LINE_UP = CardFormatDefine.CardFormatDefine_TEMP_FEISHENG;
const TITLE = '渡劫';
const HAD = '奖励已经领过了';
/** Default places of the hero and the companion. */
const HERO_PLACE = 4;
const COMPANION_PLACE = 5;
const MAX_FIGHTERS = 2;

export class LayFlyFight extends FightWindow<{ card: EntityCard }> {
  protected override takes(): Takes {
    return { '7.23': this.answered };
  }
  /** Tells the player if the server has refused the fight. */
  private answered({ thecode }: { thecode: number }) {
    TipMsg.StrErr('7.23', thecode);
  }

  protected shown(): ComingFight {
    const { Tpl, CardID } = this.m_Data!.card;
    const { goods, isHad } = RiseField.getMe().rewardOf(starRule(CardID)?.starTpl.newID ?? 0);
    return {
      title: TITLE,
      insid: Tpl.riseIns,
      foe: foesOf(Tpl.riseIns, MAX_FIGHTERS),
      rewards: thingsOf(goods),
      ...(isHad && { rewardsTitle: HAD }),
      own: this.team(),
    };
  }

  /**
   * The team by place. If the saved line-up lacks the hero, it is replaced by the hero and a
   * companion.
   */
  private team(): Team {
    const { card } = this.m_Data!;
    const draft = new Draft(classOf('MgrFlyFormation').getMe());
    draft.load(LINE_UP);
    if (!draft.ids.includes(card.OId) || draft.ids.length > MAX_FIGHTERS) {
      draft.heroes = {};
      // A deputy can't fight. The server tells the player so when the fight is requested.
      if (!draft.add(card, HERO_PLACE)) return { [HERO_PLACE]: card };
      const friend = companionsOf(card).find((one) => !draft.whyNot(one));
      if (friend) draft.add(friend, COMPANION_PLACE);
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

/**
 * Possible companions. The leader accompanies every other hero; the leader's companion is the
 * strongest hero.
 */
function companionsOf(hero: EntityCard): EntityCard[] {
  const all = EntityCardMgr.getMe().Cards;
  if (!hero.isLeader()) return all.filter((one) => one.isLeader());
  return all.filter((one) => one !== hero).sort((one, other) => other.CP2 - one.CP2);
}

/**
 * One side of a fight: the player, the result and the line-up. Accepts the players of a fight's
 * briefing unchanged.
 */

import { classOf } from '#classes';
import { Box } from '#engine';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbFightBriefingObj, pbFullDataFormationCard, stDisplayInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { LOST, WON } from './ReportRow';

interface Placed {
  tpl: { id: number };
  lev?: number;
  fightpos?: number;
}

export interface SideOfFight {
  name: string;
  level?: number;
  /** Power; `fightscore` takes precedence. */
  cp?: number | string;
  fightscore?: number;
  /** 0 left, 1 right; `winside` is 2 while undecided. */
  side?: number;
  winside?: number;
  /** Rank of the player, shown only with `arena`. */
  racerank?: number;
  arena?: boolean;
  zhenxingindex?: number;
  /** Heroes by slot, or else in order; `fightobjs` takes precedence. */
  card?: readonly Placed[];
  cardlev?: readonly number[];
  fightobjs?: readonly Partial<pbFightBriefingObj>[];
  /** Full data of the heroes, for the details that open by a tap. */
  cards?: readonly pbFullDataFormationCard[] | undefined;
  /** Bonuses that apply to all heroes. */
  owner?: stDisplayInfo | null | undefined;
}

const POWER = 101091;
const UNLISTED = 100430;
const RANK = 100588;
const UNDECIDED = 2;
const FIRST_SHAPE = 1;
const PLACES = 9;

export class VideoPlayerBox extends Box {
  created() {
    const seats = this.getChildByName('ListBox');
    for (let place = 0; place < PLACES; place++) {
      seats?.getChildByName(`${place}`)?.on('click', this, this.showHero, [place]);
    }
  }
  private showHero(place: number) {
    const { cards, owner: displayInfo = null } = (this.dataSource ?? {}) as Partial<SideOfFight>;
    const display = cards?.find(({ cardpos }) => cardpos === place)?.cardinfo;
    const tpl = display && GetLB('cards_cp').find(display.cardid);
    if (!tpl) return;
    const hero = { display, onlyId: display.cardonlyid, tpl, obsInfo: { displayInfo } };
    classOf('MgrCardInfo').getMe().OpenCardLay(hero);
  }

  protected override showData(side: SideOfFight | null) {
    if (!side) return;
    const { name, level, cp = '', fightscore, winside = UNDECIDED, racerank, arena } = side;
    this.fillChildren({
      name: playerName(name),
      level: level ? StrUtils.ToLev(level) : '',
      state: { visible: winside !== UNDECIDED, skin: winside === (side.side ?? 0) ? WON : LOST },
      cp: fightscore ? LT(POWER) + StrUtils.ToPower(fightscore) : cp,
      rank: { visible: !!arena, text: racerank ? LT(RANK) + racerank : LT(UNLISTED) },
      zhenxing: GetLB('zhenxing_cp').find(side.zhenxingindex || FIRST_SHAPE)?.name ?? '',
      ListBox: { dataSource: heroesOf(side) },
    });
  }
}

function heroesOf({ card = [], cardlev = [], fightobjs }: SideOfFight): (EntityCard | null)[] {
  const seats = Array<EntityCard | null>(PLACES).fill(null);
  const seat = (place: number, id = 0, level?: number) => {
    if (id && place >= 0 && place < PLACES) seats[place] = CardUtils.heroOfOther(id, level);
  };
  if (fightobjs?.length) {
    for (const { fightpos = 0, cardid, cardlev: level } of fightobjs) seat(fightpos, cardid, level);
  } else
    card.forEach(({ tpl, lev, fightpos = -1 }, at) => {
      seat(fightpos < 0 ? at : fightpos, tpl.id, cardlev[at] ?? lev);
    });
  return seats;
}

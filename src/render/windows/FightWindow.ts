/**
 * Shared window before a fight, with both line-ups, the rewards, 布阵 and 挑战:
 *
 *   export class LayTrainTower extends FightWindow<Floor> {
 *     protected shown() {
 *       const { floor, insid, reward } = this.m_Data!;
 *       return { title: `第${floor}层`, insid, rewards: thingsOf(reward), lineUp: CardFormatDefine... };
 *     }
 *     protected fight() {
 *       this.send2svr('16.24', { querytype: 1, parm1: this.m_Data!.floor });
 *     }
 *   }
 */

import { handler, type ViewClass } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { lineUps } from '#logic/entity/LineUps';
import { monstersIn } from '#logic/entity/monsters';
import { powerToBeat } from '#logic/entity/powerToBeat';
import { GetLB } from '#logic/tables/CmnTable';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type TapsOn, type Views, view } from '#views';
import { free } from '../free';
import { StageMgr } from '../StageMgr';
import { SharedWindow } from './SharedWindow';

/** Heroes by slot. */
export type Team = Readonly<Record<number, EntityCard>>;

interface Side {
  name: string;
  power: number;
  team: Team;
}

export interface ComingFight {
  title: string;
  /** Row of the fight in `fightfuben_cp`; its enemies are in `shuaguai_cp`. */
  insid: number;
  rewards: readonly EntityItem[];
  /** Type of the player's line-up, of `CardFormatDefine`. */
  lineUp?: number;
  /** Replaces the player's line-up. */
  own?: Team;
  /** Replaces the fight's enemies. */
  foe?: Side;
  /** Title of the rewards, 奖励 by default. */
  rewardsTitle?: string;
}

const POWER = 100303;
const REWARDS = '奖励';
const PLACES = 9;
const MAIN = CardFormatDefine.CardFormatDefine_Normal;

export abstract class FightWindow<
  Data = unknown,
  V extends Views['fightWindow'] = Views['fightWindow'],
> extends SharedWindow<V, ComingFight, Data> {
  private readonly lineUpListener = { takes: () => ({ '7.1': () => this.redraw() }) };

  /** A mode may use its own view, based on the piece `BeforeFight`. */
  constructor(uiClass = view('fightWindow') as ViewClass<V>) {
    super(uiClass);
  }

  /** Requests the fight. */
  protected abstract fight(): void;

  protected override listeners() {
    return [this.lineUpListener];
  }
  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { hideSheildTip: true });
    StageMgr.GetMe().UnMutex(GlobalRef.s_FormationMgr, this);
  }

  protected fill(fight: ComingFight) {
    const { title, insid, rewards, own = teamOf(fight.lineUp), rewardsTitle = REWARDS } = fight;
    const lay = this.uiView!;
    lay.labTitle.text = title;
    const power = powerOf(own);
    this.drawSide(1, { name: playerName(LoginDefine.s_LoginRoleStr), power, team: own });
    this.drawSide(2, fight.foe ?? foesOf(insid));
    lay.labRewards.text = rewardsTitle;
    lay.listRwds.array = [...rewards];
  }
  private drawSide(side: 1 | 2, { name, power, team }: Side) {
    const lay = this.uiView!;
    lay[`labName${side}`].text = name;
    lay[`labCP${side}`].text = LT(POWER) + StrUtils.ToPower(power);
    const seats = Array.from({ length: PLACES }, (_, place) => team[place] ?? null);
    (side === 1 ? lay.boxLeft : lay.boxRight).dataSource = seats;
  }

  protected override taps(): TapsOn<V> {
    const taps: TapsOn<Views['fightWindow']> = {
      btnFormat: this.arrange,
      btnChlg: () => this.fight(),
    };
    return free(taps) as TapsOn<V>;
  }
  /** Opens the line-up editor above the window. */
  protected arrange() {
    const editor = GlobalRef.s_FormationMgr;
    editor.Open(this.shown().lineUp ?? MAIN, handler(editor, editor.TurnOff));
  }
}

/** The player's line-up of a type, or the main one if that was never saved. */
export function teamOf(kind = MAIN): Team {
  const saved = Object.values(lineUps.of(kind).heroes);
  const heroes = saved.length ? saved : Object.values(lineUps.of(MAIN).heroes);
  const placed = heroes.flatMap(({ cardonlyid, postype }) => {
    const hero = CardUtils.getCard(cardonlyid);
    return hero ? [[postype, hero] as const] : [];
  });
  return Object.fromEntries(placed);
}

/** Current power of a team, including upgrades since the heroes were last shown. */
export const powerOf = (team: Team): number =>
  Object.values(team).reduce((sum, hero) => sum + (hero.isOwn ? hero.Cp : hero.CP2), 0);

/** Enemies of a fight; `fighters` is the number of heroes that may fight against them. */
export function foesOf(insid: number, fighters?: number): Side {
  const monsters = monstersIn(insid);
  return {
    name: GetLB('fightfuben_cp').getDetail(insid)?.name ?? '',
    power: powerToBeat(
      monsters.flatMap(([id]) => GetLB('guaiwu_cp').find(id) ?? []),
      fighters,
    ),
    team: Object.fromEntries(monsters.map(([id, place]) => [place, CardUtils.genCard(id)])),
  };
}

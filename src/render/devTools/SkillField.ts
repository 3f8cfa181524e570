/** Battlefield of the skill editor, on which fighters cast skills on demand, as in any fight. */

import type { Handler, Node } from '#engine';
import { BattleDmgDefine as Dmg } from '#enmu/battle';
import { GetLB } from '#logic/tables/CmnTable';
import { FProcMgr } from '../battle/FProcMgr';
import type { Instance } from '../battle/MgrFightRec';
import { StageMgr } from '../StageMgr';

/** Slots that the editor doesn't cover: front, middle and back of two lanes. */
export const PLACES = [0, 3, 6, 1, 4, 7];
const LIFE = 10_000;
const HALF = LIFE / 2;
const LEVEL = 1;

/** Possible effects of a cast on its targets. */
const OUTCOMES = [
  { damagemask: Dmg.BattleDmgDefine_Normal, share: 0.3 },
  { damagemask: Dmg.BattleDmgDefine_BAOJI, share: 0.6 },
  { damagemask: Dmg.BattleDmgDefine_SHANBI, share: 0 },
  { damagemask: Dmg.BattleDmgDefine_Normal, share: 1 },
];

/** Id of the fighter in a slot; `side` is 0 or 1, `at` an index of `PLACES`. */
export const idOf = (side: number, at: number) => 1 + side * PLACES.length + at;

export class SkillField extends FProcMgr {
  private isWaiting = false;

  constructor(
    private readonly box: Node,
    /** Called after each cast. */
    private readonly done: Handler,
  ) {
    super();
  }

  /** Places heroes and monsters by their template ids. */
  placeTeams(sides: readonly (readonly number[])[]) {
    const carobjs = sides.flatMap((ids, side) => ids.map((id, at) => fighter(id, side, at)));
    const record = { insid: 0, carobjs, rounds: [], leftside: {}, rightside: {} };
    const ground = { mapActType: -1, mapRes: 1, name: '' };
    this.SetFight(record as never, ground as Instance, true);
  }

  /** Replaces the fighter in a slot. */
  replace(id: number, side: number, index: number) {
    const { carobjs } = this.m_Info!;
    const entry = fighter(id, side, index);
    const others = carobjs.filter(({ tmpid }) => tmpid !== entry.tmpid);
    this.m_Info!.carobjs = [...others, entry] as typeof carobjs;
    this.fighters.enlist(this.m_Info!.carobjs);
    this.fighters.put(this.fighters.entry(entry.tmpid)!);
  }

  /** The field doesn't depend on a map. */
  override CanOpen() {
    return true;
  }
  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { uiStage: this.box, noShield: true, type: 2 });
    super.InitLay();
  }
  override Closed() {
    this.isWaiting = false;
    this.DoClean();
  }

  get isBusy(): boolean {
    return this.isWaiting || !!this.rounds.action;
  }

  /** Restores everybody's health, and casts a skill as soon as its files are loaded. */
  cast(actor: number, skillid: number, targets: readonly number[], outcome: number) {
    const { rounds } = this.m_Info!;
    const isHealing = !!GetLB('jineng_cp').getDetail(skillid)?.[LEVEL]?.isPositive;
    for (const place of this.Dic.values()) {
      place.cret!.sv('curHP', isHealing ? HALF : LIFE);
      place.refreshHPNFury(true);
    }
    const { damagemask, share } = OUTCOMES[outcome]!;
    const changehp = isHealing ? HALF / 2 : -LIFE * share;
    const finalhp = (isHealing ? HALF : LIFE) + changehp;
    const effect = { changehp, finalhp, damagemask: isHealing ? 0 : damagemask };
    const castskills = {
      skillid,
      skilllv: LEVEL,
      targets: targets.map((tmpid) => ({
        maineffect: { ...effect, tmpid, attackertmpid: actor, shield: 0, xsenergy: 0 },
      })),
    };
    const allaction = { actions: [{ tmpid: actor, actiontype: 0, castskills }] };
    rounds.push({ allaction, statuseffects: [], endstatuseffects: [] } as never);
    this.files.prepare(rounds.length);
    this.isWaiting = true;
    this.fileLoaded();
  }

  override fileLoaded() {
    super.fileLoaded();
    if (!this.isWaiting || !this.files.isReady) return;
    this.isWaiting = false;
    this.round = this.m_Info!.rounds.length;
  }

  /** Keeps the fighters for the next cast. */
  override EndFightPlay() {
    this.done.run();
  }
}

function fighter(cardid: number, side: number, place: number) {
  return {
    cardid,
    cardlev: 1,
    isplayerteam: !side,
    cardpos: PLACES[place]!,
    tmpid: idOf(side, place),
    nowhp: LIFE,
    maxhp: LIFE,
    xsenergy: 0,
    task: 0,
    assistfightpos: 3,
    feature: [],
  };
}

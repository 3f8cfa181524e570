/** A creature: the player's role, and everybody who stands in a fight, with the statuses on him. */

import { CretKind } from '#enmu/role/CretKind';
import type { pbCardObjOnMap } from '#netData';
import { player } from '#utils/player';
import type { RoleLooks } from '../cusCmd/adapters';
import type { OnlyId } from '../net/onlyId';
import { GetLB, type Row } from '../tables/CmnTable';
import { RecordBase } from './RecordBase';
import type { RecordData } from './RecordData';

/** What others see of a creature. */
export type Looks = RoleLooks['feature'];

/** A status on a creature, such as poison or a shield. */
export interface StatusEntry {
  dwStatusId: OnlyId;
  dwLevel: number;
  /** 1 and 4 say that it begins anew. */
  changetype?: number;
  /** How often it lies on the creature. */
  statusplies: number;
  dwRestRound: number;
  /** It came with the last change. */
  bNew?: boolean;
  templateInfo?: Status;
}
type Status = Row<'zhuangtai_cp'>;

/** The figure that stands for a creature on the battlefield. */
export interface Figure {
  data: { arModels: readonly (number | string)[] };
  /** Opacity that it keeps from now on; -1 gives it back its own. */
  AlphaStay: number;
  /** One of `ColorDyeAide`; 0 gives it back its own colours. */
  dye: number;
  changeModel(change: { type: number; model: number | string }): void;
  AddState_Eff(status: Status, plies: number): void;
  DelState_Eff(id: OnlyId): void;
}

interface CretValues {
  tmpId: number;
  name: string;
  level: number;
  /** Its job. */
  class: number;
  feature: Looks;
  combatPower: number;
  ability: unknown;
  sysAttrRate: unknown;
  skills: unknown;
  huntSkill: unknown;
  rebirthGrade: number;
  // In a fight.
  index: number;
  insData: Partial<pbCardObjOnMap> & { fashionTpl?: Row<'shizhuang_cp'> | undefined };
  model: Figure;
  curHP: number;
  maxHP: number;
  curRage: number;
  maxRage: number;
  curShield: number;
  maxShield: number;
  curEShield: number;
  states: Map<OnlyId, StatusEntry>;
  paralysis: boolean;
  beatenDown: boolean;
  onCombat: boolean;
  /** 0 alive. */
  lifeState: number;
}

const BODY = 0;
const KNOCK_DOWN = 99;
/** Statuses of one team show one icon. */
const MERGED = 4;

export class RecordCret extends RecordBase<CretValues> {
  /** Its statuses, in the order in which they came. */
  readonly stateArr: StatusEntry[] = [];
  /** The figure's models before any status changed them. */
  origModels: readonly (number | string)[] | undefined;
  autoDelBuf = false;

  constructor(
    /** Hero or monster; 0 for the player's role. */
    readonly templateId = 0,
  ) {
    super({ states: new Map() });
  }

  get common(): RecordData {
    return player.record as RecordData;
  }
  /** Its row of the hero or monster table. */
  get GetLBObj() {
    return CretKind.GetCardOrMonLoaderBase(this.templateId);
  }

  get tmpID() {
    return this.v('tmpId');
  }
  get name() {
    return this.v('name');
  }
  get level() {
    return this.v('level');
  }
  get feature() {
    return this.v('feature');
  }
  get cp() {
    return this.v('combatPower') ?? 0;
  }
  get ability() {
    return this.v('ability');
  }
  get skills() {
    return this.v('skills');
  }
  get huntSkill() {
    return this.v('huntSkill');
  }
  get rebirthGrade() {
    return this.v('rebirthGrade');
  }
  get index() {
    return this.v('index');
  }
  get insData() {
    return this.v('insData');
  }
  get model() {
    return this.v('model');
  }
  get curHP() {
    return this.v('curHP');
  }
  get maxHP() {
    return this.v('maxHP');
  }
  get curFury() {
    return this.v('curRage');
  }
  get curShield() {
    return this.v('curShield');
  }
  get curEShield() {
    return this.v('curEShield');
  }
  get states() {
    return this.v('states')!;
  }
  get paralysis() {
    return this.v('paralysis');
  }
  get lifeState() {
    return this.v('lifeState');
  }
  get onCombat() {
    return this.v('onCombat') ?? false;
  }
  set onCombat(isFighting: boolean) {
    this.sv('onCombat', isFighting);
  }

  stopMove() {}

  // ---- statuses --------------------------------------------------------------------------------

  /** Puts a status on the creature; one that isn't `listed` shows no icon. */
  attachState(entry: StatusEntry, render = false, listed = true) {
    const template = GetLB('zhuangtai_cp').getDetail(entry.dwStatusId)?.[entry.dwLevel];
    if (!template) return;
    const before = this.states.get(entry.dwStatusId);
    for (const other of this.states.values()) other.bNew = false;
    if (entry.changetype === 1 || entry.changetype === 4) {
      entry.bNew = true;
      entry.dwRestRound = template.lastRound;
    } else if (before) {
      entry.dwRestRound = before.dwRestRound;
    }

    if (before) this.unlist(before);
    if (listed) this.stateArr.push(entry);
    entry.templateInfo = template;
    // The last one that came stands last.
    this.states.delete(entry.dwStatusId);
    this.states.set(entry.dwStatusId, entry);
    this.addSpEffOfBuff(template);
    this.transform();
    this.model?.AddState_Eff(template, entry.statusplies);
    if (render) this.renderAvatarStates();
  }

  /** Takes a status away; `full` also what it did to the creature. */
  deleteStatus(id: OnlyId, full = false) {
    const entry = this.states.get(id);
    if (entry) {
      this.unlist(entry);
      this.model?.DelState_Eff(id);
      this.states.delete(id);
      this.transform();
    }
    if (!full) return;
    this.sv('paralysis', false);
    this.sv('beatenDown', false);
    for (const { templateInfo } of this.states.values()) this.addSpEffOfBuff(templateInfo!);
    this.renderAvatarStates();
  }

  /** The statuses as they are shown. */
  getSortBuffs(): readonly StatusEntry[] {
    return this.stateArr;
  }

  /** Their icons. */
  getPackageBuff(): { icon: string; statusplies: number }[] {
    const icons: { icon: string; statusplies: number }[] = [];
    const teams = new Map<number, { statusplies: number }>();
    for (const { templateInfo, statusplies } of this.getSortBuffs()) {
      const { show, icon, rplID, team } = templateInfo!;
      if (!show) continue;
      const merged = rplID === MERGED ? teams.get(team) : undefined;
      if (merged) {
        merged.statusplies += statusplies;
        continue;
      }
      const shown = { icon, statusplies };
      icons.push(shown);
      if (rplID === MERGED) teams.set(team, shown);
    }
    return icons;
  }

  /** Draws the statuses on the figure; those that it has already stay as they are. */
  renderAvatarStates() {
    for (const { templateInfo, statusplies } of this.states.values()) {
      this.model?.AddState_Eff(templateInfo!, statusplies);
    }
  }

  private addSpEffOfBuff({ spEffect }: Status) {
    if (spEffect === KNOCK_DOWN) this.sv('beatenDown', true);
    else if (spEffect) this.sv('paralysis', true);
  }

  private unlist(entry: StatusEntry) {
    const place = this.stateArr.indexOf(entry);
    if (place >= 0) this.stateArr.splice(place, 1);
  }

  /** Gives the figure the looks that its statuses call for: whenever one comes or goes, all that are there decide. */
  private transform() {
    const { model } = this;
    if (!model) return;
    const statuses = [...this.states.values()].map(({ templateInfo }) => templateInfo!);
    this.turnInto(statuses.findLast(({ changeModel }) => isModel(changeModel)));
    const faded = statuses.findLast(({ changeAlpha }) => isAlpha(changeAlpha));
    model.AlphaStay = faded ? faded.changeAlpha / 100 : -1;
    // What holds somebody has a lower number than what hurts him, and shows first.
    const [dyed] = statuses.filter(({ RSType }) => RSType).sort((a, b) => a.id - b.id);
    model.dye = dyed?.RSType ?? 0;
  }

  private turnInto(status: Status | undefined) {
    const { insData } = this;
    const figure = this.model!;
    if (status) this.origModels ??= [...figure.data.arModels];
    // A skin has its own models for what the hero turns into: their names begin with its number.
    const skin = (status?.fashionModel && insData?.fashionTpl?.modelOff) || '';
    const model = status ? `${skin}${status.changeModel}` : this.origModels?.[BODY];
    if (model === undefined || model === figure.data.arModels[BODY]) return;
    figure.changeModel({ type: BODY, model });
  }
}

function isModel(cell: string): boolean {
  return cell !== '' && cell !== '0';
}

/** An empty cell, like -1, leaves the figure as it is. */
function isAlpha(percent: number): boolean {
  return percent >= 0;
}

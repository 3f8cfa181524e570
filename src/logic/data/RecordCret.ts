/** A creature, that is the player's character or a fighter, with its status effects. */

import { StatusChange } from '#enmu/battle';
import { CretKind } from '#enmu/role/CretKind';
import type { pbCardObjOnMap } from '#netData';
import { player } from '#utils/player';
import type { RoleLooks } from '../cusCmd/adapters';
import type { OnlyId } from '../net/onlyId';
import { GetLB, type Row } from '../tables/CmnTable';
import { RecordBase } from './RecordBase';
import type { RecordData } from './RecordData';

/** A creature's appearance as seen by others. */
export type Looks = RoleLooks['feature'];

/** A status effect, such as poison or a shield. */
export interface StatusEntry {
  dwStatusId: OnlyId;
  dwLevel: number;
  /** A value of `StatusChange`. */
  changetype?: number;
  /** Number of stacks. */
  statusplies: number;
  dwRestRound: number;
  /** Began in this round, which doesn't count as one of its rounds. */
  bNew?: boolean;
  templateInfo?: Status;
}
type Status = Row<'zhuangtai_cp'>;

/** The figure of a creature on the battlefield. */
export interface Figure {
  data: { arModels: readonly (number | string)[] };
  /** Permanent opacity; -1 restores the original one. */
  AlphaStay: number;
  /** One of `ColorDyeAide`; 0 restores the original colours. */
  dye: number;
  changeModel(change: { type: number; model: number | string }): void;
  AddState_Eff(status: Status, plies: number): void;
  DelState_Eff(id: OnlyId): void;
}

interface CretValues {
  tmpId: number;
  name: string;
  level: number;
  class: number;
  feature: Looks;
  combatPower: number;
  ability: unknown;
  sysAttrRate: unknown;
  skills: unknown;
  huntSkill: unknown;
  rebirthGrade: number;
  // Only in fights.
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
  /** 0 means alive. */
  lifeState: number;
}

const BODY = 0;
const KNOCK_DOWN = 99;
/** Effects of the same team share an icon. */
const MERGED = 4;

export class RecordCret extends RecordBase<CretValues> {
  /** Status effects in the order in which they were added. */
  readonly stateArr: StatusEntry[] = [];
  /** The figure's original models, before status effects changed them. */
  origModels: readonly (number | string)[] | undefined;
  autoDelBuf = false;

  constructor(
    /** Hero or monster; 0 for the player's character. */
    readonly templateId = 0,
  ) {
    super({ states: new Map() });
  }

  get common(): RecordData {
    return player.record as RecordData;
  }
  /** Its row in the hero or monster table. */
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

  // ---- status effects --------------------------------------------------------------------------

  /** Adds a status effect; unless `listed`, it has no icon. */
  attachState(entry: StatusEntry, render = false, listed = true) {
    const template = GetLB('zhuangtai_cp').getDetail(entry.dwStatusId)?.[entry.dwLevel];
    if (!template) return;
    const before = this.states.get(entry.dwStatusId);
    if (entry.changetype === StatusChange.begins || entry.changetype === StatusChange.stacks) {
      entry.bNew = true;
      entry.dwRestRound = template.lastRound;
    } else if (before) {
      entry.dwRestRound = before.dwRestRound;
    }

    if (before) this.unlist(before);
    if (listed) this.stateArr.push(entry);
    entry.templateInfo = template;
    // Re-inserted, so that the latest is last.
    this.states.delete(entry.dwStatusId);
    this.states.set(entry.dwStatusId, entry);
    this.addSpEffOfBuff(template);
    this.transform();
    this.model?.AddState_Eff(template, entry.statusplies);
    if (render) this.renderAvatarStates();
  }

  /** Removes a status effect; with `full` also its consequences. */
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

  /** Status effects in display order. */
  getSortBuffs(): readonly StatusEntry[] {
    return this.stateArr;
  }

  /** Icons of the status effects. */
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

  /** Draws the status effects on the figure; existing ones are unchanged. */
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

  /** Updates the figure's appearance from all current status effects. */
  private transform() {
    const { model } = this;
    if (!model) return;
    const statuses = [...this.states.values()].map(({ templateInfo }) => templateInfo!);
    this.turnInto(statuses.findLast(({ changeModel }) => isModel(changeModel)));
    const faded = statuses.findLast(({ changeAlpha }) => isAlpha(changeAlpha));
    model.AlphaStay = faded ? faded.changeAlpha / 100 : -1;
    // Control effects have lower numbers than damage over time, and take precedence.
    const [dyed] = statuses.filter(({ RSType }) => RSType).sort((a, b) => a.id - b.id);
    model.dye = dyed?.RSType ?? 0;
  }

  private turnInto(status: Status | undefined) {
    const { insData } = this;
    const figure = this.model!;
    if (status) this.origModels ??= [...figure.data.arModels];
    // Skins have their own models for transformations, prefixed with their number.
    const skin = (status?.fashionModel && insData?.fashionTpl?.modelOff) || '';
    const model = status ? `${skin}${status.changeModel}` : this.origModels?.[BODY];
    if (model === undefined || model === figure.data.arModels[BODY]) return;
    figure.changeModel({ type: BODY, model });
  }
}

function isModel(cell: string): boolean {
  return cell !== '' && cell !== '0';
}

/** Empty cells and -1 leave the opacity unchanged. */
function isAlpha(percent: number): boolean {
  return percent >= 0;
}

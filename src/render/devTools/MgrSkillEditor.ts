/**
 * Skill editor for developers, opened by Ctrl+C: plays a skill as in a fight, and lets its table
 * row be edited. Changes apply to all fights until the game is reloaded; "复制" copies them for the
 * table.
 */

import { combatTimer, create, handler, type Label } from '#engine';
import { CretKind } from '#enmu/role/CretKind';
import { CmnFrame } from '#frame/CmnFrame';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { TplSkillShow } from '#logic/tables/declared/battle';
import { IntPair } from '#logic/tables/IntPair';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import type { SkillArg } from '../runtime/skEditor/SkillArgCell';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { MotionPage } from './MotionPage';
import { idOf, PLACES, SkillField } from './SkillField';

/**
 * Stages two teams of six, lets an attacker, targets and a skill be chosen, and casts that skill
 * with edited presentation values. Opening places the teams and waits for the field; then the
 * attacker's skills are listed and the last one is loaded, which also selects targets and fills
 * the argument cells. A cast writes these cells into the shared table rows, hides the editor, and
 * the field's handler shows it again at the end. Fighters are known by ids throughout: 1 to 6 on
 * the left side, 7 to 12 on the right.
 */
type Skill = Row<'jineng_cp'>;

/** Initial heroes and monsters on the left and right side. */
const TEAMS = [
  [100105, 100304, 100205, 100605, 100405, 101605],
  [1000011, 1000021, 1000121, 1000201, 1000301, 1000033],
];
const SPEEDS = [0.25, 1, 2];
/** Tab for choosing the attacker; the other one is for the targets. */
const ACTOR = 0;

/** Columns of a skill's presentation, with those for timing first. */
const isTiming = (title: string) => /延|时间|速度|偏移/.test(title);
/**
 * A row of defaults, needed only for its types: a string default marks a text column, whose empty
 * cell becomes '' instead of 0.
 */
const blank: Record<string, unknown> = TplSkillShow.blank();
/**
 * The sort is stable, so columns keep the table's order within the timing group and within the
 * rest.
 */
const columns = TplSkillShow.columns
  .flatMap(({ name, title }): SkillArg['argInfo'][] =>
    name === 'id' ? [] : [[name, title!, typeof blank[name] === 'string']],
  )
  .sort(([, one], [, other]) => Number(isTiming(other)) - Number(isTiming(one)));

export class MgrSkillEditor extends MgrCmn<Views['moxingziyuan']> {
  private field: SkillField | undefined;
  private motions: MotionPage | undefined;
  private actor = idOf(0, 0);
  private targets = new Set([idOf(1, 0)]);
  private skill = 0;
  /**
   * The same objects are the list's array and the source for `cast` and `copy`, so an edit counts
   * only if it is written into them.
   */
  private args: SkillArg[] = [];
  /** Original table rows of changed skills. */
  private readonly originals = new Map<number, Skill>();
  private speedBefore = 1;

  constructor() {
    super(view('moxingziyuan'));
  }

  override CanOpen() {
    return CmnFrame.GetIns.IsDebug;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { hidesChat: true, noShield: true, noTween: true });
    // The field runs this handler after each cast. The motion page gets a function instead of a
    // fighter, because the attacker can change while the editor is open.
    this.field = create(SkillField, lay.boxField, handler(this, this.drawRoles));
    this.motions = new MotionPage(lay, () => this.field!.GetStage(this.actor));
    for (const { slot, side, at } of this.slots) {
      slot.on('click', this, this.choose, [side, at]);
      slot.on('over', this, this.light, [side, at, true]);
      slot.on('out', this, this.light, [side, at, false]);
    }
    lay.listSkills.selectHandler = handler(this, this.pick);
    lay.tabSpeed.selectHandler = handler(this, this.setSpeed);
  }

  override Opened() {
    const lay = this.uiView!;
    // `combatTimer` is shared with ordinary fights, so its speed is kept here and put back in
    // `Closed`.
    this.speedBefore = combatTimer.scale;
    lay.tabType.selectedIndex = lay.tabOutcome.selectedIndex = 0;
    lay.tabSpeed.selectedIndex = 1;
    // The argument is a tab index: `SPEEDS[1]` is normal speed. The direct call sets the timer
    // whether or not assigning the tab's index runs its handler.
    this.setSpeed(1);
    this.field!.placeTeams(TEAMS);
    this.field!.openThen(handler(this, this.fieldOpened));
  }

  override Closed() {
    this.field!.TurnOff();
    combatTimer.scale = this.speedBefore;
  }

  /**
   * Moves the tappable slots onto the fighters, whose positions are read once the field is open.
   * `PLACES` translates the slot's index into the battle position, for example index 1 into 3.
   */
  private fieldOpened() {
    for (const { slot, side, at } of this.slots) {
      const { x, y } = this.field!.fighters.at(!!side, PLACES[at]!)!;
      slot.pos(x, y);
    }
    this.act(this.actor);
  }

  private get slots() {
    const lay = this.uiView!;
    const sides = [0, 1] as const;
    return sides.flatMap((side) =>
      ([0, 1, 2, 3, 4, 5] as const).map((at) => ({
        slot: lay[`boxModel${side}_${at}`],
        side,
        at,
      })),
    );
  }

  // ---- fighters --------------------------------------------------------------------------------

  /** A tap on a fighter selects the attacker, or toggles a target. */
  private choose(side: number, at: number) {
    const id = idOf(side, at);
    if (this.uiView!.tabType.selectedIndex === ACTOR) return this.act(id);
    // `delete` returns false if the id was absent, which makes this a toggle: tapping 8 turns {7}
    // into {7, 8}, and tapping it again restores {7}.
    if (!this.targets.delete(id)) this.targets.add(id);
    this.drawRoles();
  }

  private light(side: number, at: number, isOver: boolean) {
    const model = this.field!.GetStage(idOf(side, at))?.model;
    if (model) model.mouseOver = isOver;
  }

  /**
   * The attacker must be set first, as `load` derives the targets' side from it and the motion
   * page reads it when drawing. Without any skill, 0 is passed to `load`, which reports an id it
   * can't find and keeps the previous skill.
   */
  private act(id: number) {
    this.actor = id;
    const skills = skillsOf(this.field!.GetCard(id)!.cardid);
    this.uiView!.listSkills.array = skills;
    this.load(skills.at(-1)?.id ?? 0);
    this.motions!.draw();
  }

  /** Shows the roles above the fighters, and the editor again after a cast. */
  private drawRoles() {
    this.uiView!.boxCenter.alpha = 1;
    for (const { slot, side, at } of this.slots) {
      const id = idOf(side, at);
      // A fighter can have both roles, for instance when a positive skill targets the attacker's
      // own side.
      const words = [id === this.actor && '出手', this.targets.has(id) && '目标'];
      slot.getChildByName<Label>('role')!.text = words.filter(Boolean).join(' ');
    }
  }

  /** Replaces the attacker by the hero or monster with the given id. */
  private addModel() {
    const id = Number(this.uiView!.inputModel.text);
    if (!GetLB(CretKind.IsMonsterCard(id) ? 'guaiwu_cp' : 'cards_cp').find(id)) {
      TipMsg.message(`没有找到${id}`);
      return;
    }
    // Ids start at 1, hence the subtraction: attacker 8 gives place 7, which is side 1 and index
    // 1. Acting again afterwards lists the skills of the newcomer.
    const place = this.actor - 1;
    this.field!.replace(id, Math.floor(place / PLACES.length), place % PLACES.length);
    this.act(this.actor);
  }

  // ---- skill -----------------------------------------------------------------------------------

  private pick(at: number) {
    const skill: Skill | undefined = this.uiView!.listSkills.array?.[at];
    // The skill is read before the selection is cleared. If clearing runs this handler again with
    // -1, no skill is found and nothing is loaded.
    this.uiView!.listSkills.selectedIndex = -1;
    if (skill) this.load(skill.id);
  }

  /** Loads a skill's row and selects suitable targets. */
  private load(id: number) {
    const row = levelsOf(id)[0];
    if (!row) {
      TipMsg.message(`没有找到${id}`);
      return;
    }
    this.skill = id;
    // Positive skills aim at the attacker's side, others at the opposite one. Attacker 1 with a
    // harmful single-target skill gets {7}; attacker 8 with a positive skill gets 7 to 12.
    const aims = row.isPositive ? this.sideOf(this.actor) : 1 - this.sideOf(this.actor);
    const count = row.aoeType || row.isPositive ? PLACES.length : 1;
    this.targets = new Set(PLACES.slice(0, count).map((_, at) => idOf(aims, at)));
    this.drawRoles();
    this.drawRow(row);
  }
  private sideOf(id: number): number {
    return id > PLACES.length ? 1 : 0;
  }

  private drawRow(row: Skill) {
    // Values are copied into new cells, so the table row stays unchanged until the next cast.
    const values = row as unknown as Record<string, string | number>;
    this.args = columns.map((argInfo) => ({
      argInfo,
      value: values[argInfo[0]] || (argInfo[2] ? '' : 0),
    }));
    const lay = this.uiView!;
    lay.iSkillID.text = `${row.id}`;
    lay.labSkillName.text = row.name;
    lay.listSkillArgs.array = this.args;
  }

  /** Writes the edited values into the table, so that all other code uses them, too. */
  private cast() {
    const levels = levelsOf(this.skill);
    if (!levels.length || this.field!.isBusy) return;
    // Must happen before the rows are changed. Only the first cast of a skill saves its row, so
    // later casts can't replace the original by edited values.
    if (!this.originals.has(this.skill)) this.originals.set(this.skill, { ...levels[0]! });
    const typed = Object.fromEntries(this.args.map(({ argInfo: [name], value }) => [name, value]));
    // Changes the row objects in place, and gives each level of the skill the same presentation.
    for (const level of levels) Object.assign(level, typed);
    this.uiView!.boxCenter.alpha = 0;
    this.field!.cast(
      this.actor,
      this.skill,
      [...this.targets],
      this.uiView!.tabOutcome.selectedIndex,
    );
  }

  private restore() {
    const original = this.originals.get(this.skill);
    if (!original) return;
    // Only the presentation columns are written back, so the remaining columns of each level stay
    // as they are. The saved row is kept for further edits.
    const looks = Object.fromEntries(
      columns.map(([name]) => [name, original[name as keyof Skill]]),
    );
    for (const level of levelsOf(this.skill)) Object.assign(level, looks);
    this.drawRow(original);
  }

  /** Copies the row as CSV: column titles and values. */
  private copy() {
    // Empty and zero cells are left out. Titles and values come from the same filtered list, so
    // both lines match column by column; the template string joins each array with commas.
    const filled = this.args.filter(({ value }) => value);
    const titles = ['技能id', ...filled.map(({ argInfo: [, title] }) => title)];
    const values = [this.skill, ...filled.map(({ value }) => value)];
    PlatformInterface.getMe().ClipCopy(`${titles}\n${values}`);
  }

  // ---- controls --------------------------------------------------------------------------------

  private turnPage() {
    const { boxSkillEditor, boxMotions, btnBack2Eff } = this.uiView!;
    // The motion page takes over the editor's old visibility before the editor gets the opposite,
    // so exactly one page is visible. The button names the page it leads to.
    boxMotions.visible = boxSkillEditor.visible;
    boxSkillEditor.visible = !boxMotions.visible;
    btnBack2Eff.label = boxMotions.visible ? '技能' : '动作';
    this.motions!.draw();
    if (boxSkillEditor.visible) this.field!.GetStage(this.actor)?.stand();
  }

  private play() {
    if (this.uiView!.boxMotions.visible) this.motions!.play();
    else this.cast();
  }

  private setSpeed(at: number) {
    combatTimer.scale = SPEEDS[at]!;
  }

  protected override taps(): Taps<'moxingziyuan'> {
    return {
      btnAddModel: this.addModel,
      btnLoadSkillTpl: () => this.load(Number(this.uiView!.iSkillID.text)),
      btnModSkill: this.play,
      btnRestSkill: this.restore,
      btnCopy: this.copy,
      btnBack2Eff: this.turnPage,
    };
  }
}

/**
 * An unknown skill gives an empty list, which the callers check for.
 */
function levelsOf(skill: number): Skill[] {
  return Object.values(GetLB('jineng_cp').find(skill) ?? {});
}

/** Normal attack and castable skills of a hero or monster. */
function skillsOf(id: number): Skill[] {
  // The id must exist in its table; `addModel` checks that before it replaces a fighter. The
  // normal attack's id is the scene model with a 0 appended, so model 1001 gives 10010. Being
  // first, it is loaded by default only if no other skill passes the filter, which drops rows
  // without a cast or move motion.
  const { sceneModel, skills } = CretKind.GetCardOrMonLoaderBase(id)!;
  const own = IntPair.parseToArray(skills).map(({ first }) => first);
  return [Number(`${sceneModel}0`), ...own].flatMap((skill) => {
    const row = levelsOf(skill)[0];
    return row && (row.castMotion || row.moveMotion) ? [row] : [];
  });
}

/**
 * Debug menu at the right edge of the screen. Opened by the key "`" in debug mode, or by the
 * server.
 */

import { stage } from '#engine';
import { CmnFrame } from '#frame/CmnFrame';
import type { Takes } from '#frame/Notice';
import { CommonColor } from '#utils/CommonColor';
import { linkStr, RichTextUtils } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { type Tool, tools } from './tools';

/**
 * A tool or a list of tools, and its path in the menu: "0.3" is the fourth entry of the first list.
 */
interface Entry {
  name: string;
  parent: string;
  index: number;
  /** Undefined for a command. */
  children?: Entry[];
}

const FONT_SIZE = 38;

export class MgrXiaoFeiGun extends MgrCmn<Views['toolMenu']> {
  override leavesOthers = true;

  /** Path of the current list or command. */
  private place = '';

  constructor() {
    super(view('toolMenu'));
  }

  /** Returns links to the entries of a list, or the actions for a command. */
  static Fmt({ parent, index, children }: Entry): string {
    if (!children) {
      const run = link(LT(100287), `${parent}:exe:${index}`);
      return run + link(LT(100688), `${parent}:back`) + link(LT(101475), `${parent}:close`);
    }
    const inOrder = [...children].sort((one, other) => one.index - other.index);
    return inOrder.map((child) => link(child.name, `${child.parent}:${child.index}`)).join('');
  }

  protected override takes(): Takes {
    return { '9.8': () => this.TurnOn() };
  }

  override CanOpen() {
    return CmnFrame.GetIns.IsDebug;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { uiStage: stage, isIgnore: true, noShield: true });
    lay.htmlTools.on('link', this, this.follow);
  }
  protected override taps(): Taps<'toolMenu'> {
    return { btnBack: this.back };
  }

  /** Reopens at the last position, so that a command can be repeated. */
  override BeforeTurnOn() {
    this.showEntry(this.place);
  }

  private showEntry(place: string) {
    this.place = place;
    const tool = toolAt(place);
    const { labPlace, htmlTools, panelTools } = this.uiView!;
    labPlace.text = tool.name;
    htmlTools.innerHTML = MgrXiaoFeiGun.Fmt(entryAt(place, tool));
    panelTools.scrollTo();
  }

  /** Closes the menu first, as the command may open a panel. */
  private run(place: string) {
    this.TurnOff();
    toolAt(place).run?.();
  }

  private back() {
    if (this.place) this.showEntry(parentOf(this.place));
    else this.TurnOff();
  }

  private follow(target: string) {
    const [parent = '', what = '', index = ''] = target.split(':');
    if (what === 'close') this.TurnOff();
    else if (what === 'back') this.showEntry(parent);
    else if (what === 'exe') this.run(placeOf(parent, index));
    else this.showEntry(placeOf(parent, what));
  }
}

const placeOf = (parent: string, index: string | number) =>
  parent ? `${parent}.${index}` : `${index}`;
const parentOf = (place: string) => place.slice(0, Math.max(0, place.lastIndexOf('.')));

function toolAt(place: string): Tool {
  const menu: Tool = { name: '', tools: () => tools };
  const way = place ? place.split('.') : [];
  return way.reduce((tool, index) => tool.tools!()[Number(index)]!, menu);
}

function entryAt(place: string, { name, tools }: Tool): Entry {
  const index = Number(place.slice(place.lastIndexOf('.') + 1));
  const children = tools?.().map((tool, i) => ({ name: tool.name, parent: place, index: i }));
  return { name, parent: parentOf(place), index, ...(children && { children }) };
}

function link(text: string, target: string): string {
  const label = linkStr(RichTextUtils.escape(text), target);
  return `${RichTextUtils.span(label, CommonColor.CC_Liangbai, FONT_SIZE)}<br/>`;
}

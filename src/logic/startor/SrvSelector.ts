/** The window of the login screen for selecting a server. */

import {
  type Button,
  Ease,
  type Handler,
  handler,
  type Image,
  type Label,
  type PointerInput,
  Tween,
} from '#engine';
import type { ServerEntry } from '#enmu/startor/LoginDefine';
import { StrUtils } from '#utils/StrUtils';
import type { Views } from '#views';
import { resPath } from '../loader/resTypes';
import { isClosed, SrvItem } from '../render/runtime/SrvItem';
import type { Section } from '../render/runtime/SrvSecItem';

/** Servers per section. */
const PER_SECTION = 10;
/** Maximum number of recommended servers. */
const MAX_RECOMMENDED = 6;

/**
 * Distance between the tops of neighbouring rows: row 3 starts at 3 * 70 = 210. Rows and strip are
 * both placed from this value, so they move together.
 */
const ROW = 70;
/**
 * Room made below an expanded row. With row 2 expanded, row 3 moves from 210 to 270, and the strip
 * itself goes to 2 * 70 + 63 = 203.
 */
const STRIP = 60;
/** Offset of the strip with the player's character below its server. */
const STRIP_TOP = 63;

const SLIDE_MS = 200;
/**
 * Resting x of the open window; it slides in from 375 - 50 = 325 and leaves the same way.
 */
const PLACE = 375;
const SLIDE_WAY = 50;

export class SrvSelector {
  private servers: readonly ServerEntry[] = [];
  /** Index of the server whose character is shown; -1 for none. */
  private _extendSrv = -1;

  constructor(
    private readonly view: Views['preUI/denglu2'],
    private readonly chosen: Handler<[server: ServerEntry]>,
  ) {}

  /**
   * Must run before fill, whose lists are drawn and tapped through these handlers. The list's own
   * selection is off because tapped has to tell the arrow from the rest of a row.
   */
  created() {
    const { btnCurrent, btnRec, listSrvSecs, listSrvs, imgCloseSelector } = this.view;
    btnCurrent.on('click', this, this.showPlayed);
    btnRec.on('click', this, this.showRecommended);
    listSrvSecs.selectHandler = handler(this, this.showSection);
    listSrvs.selectEnable = false;
    listSrvs.renderHandler = handler(this, this.onRenderSrv);
    listSrvs.on('click', this, this.tapped);
    imgCloseSelector.on('click', this, this.hide);
  }

  /** Sets the list of servers. Those where the player was last come first. */
  fill(servers: readonly ServerEntry[]) {
    this.servers = servers;
    this.view.listSrvSecs.array = sectionsOf(servers);
    if (this.played.length) this.showPlayed();
    else this.showRecommended();
  }

  set selectVis(visible: boolean) {
    const { boxSelector, imgCloseSelector } = this.view;
    // Stops a slide still under way; otherwise the end of a closing slide could hide a window that
    // was just reopened.
    Tween.clearAll(boxSelector);
    if (visible) {
      boxSelector.visible = imgCloseSelector.visible = true;
      boxSelector.x = PLACE - SLIDE_WAY;
      Tween.to(boxSelector, { x: PLACE }, SLIDE_MS, { ease: Ease.backOut });
    } else {
      // The window stays visible until the slide out has finished, so hiding is left to the end of
      // the tween.
      const done = handler(this, this.hidden);
      Tween.to(boxSelector, { x: PLACE - SLIDE_WAY }, SLIDE_MS, { ease: Ease.backIn, done });
    }
  }
  private hide() {
    this.selectVis = false;
  }
  private hidden() {
    this.view.boxSelector.visible = this.view.imgCloseSelector.visible = false;
  }

  // ---- which servers are listed -----------------------------------------------------------------

  private get played(): ServerEntry[] {
    return this.servers.filter(({ role }) => role);
  }

  private showPlayed() {
    this.list(this.played, this.view.btnCurrent);
  }
  /** Shows the newest servers that are open. */
  private showRecommended() {
    // The filter yields a new array, so sorting doesn't reorder the shared list. A higher id
    // counts as newer.
    const open = this.servers.filter((one) => !isClosed(one)).sort((a, b) => b.id - a.id);
    this.list(open.slice(0, MAX_RECOMMENDED), this.view.btnRec);
  }
  private showSection(index: number) {
    // Index -1, set when a button is chosen instead, finds no section and changes nothing.
    const section: Section | undefined = this.view.listSrvSecs.array[index];
    if (section) this.list(section.servers);
  }

  private list(servers: readonly ServerEntry[], button?: Button) {
    const { btnCurrent, btnRec, listSrvSecs, listSrvs, labNoServer } = this.view;
    btnCurrent.selected = button === btnCurrent;
    btnRec.selected = button === btnRec;
    if (button) listSrvSecs.selectedIndex = -1;
    labNoServer.visible = !servers.length;
    // The list gets its own array but the same entry objects, which tapped relies on to find a row
    // by identity.
    listSrvs.array = [...servers];
    // An expanded index belongs to the previous rows, so a new list starts collapsed.
    this.extend(-1);
  }

  // ---- the list ---------------------------------------------------------------------------------

  private tapped({ target }: PointerInput) {
    const cell = target.parent;
    // Taps that don't hit a direct child of a filled row, such as those on the character strip,
    // are ignored.
    if (!(cell instanceof SrvItem) || !cell.entry) return;
    const index = this.view.listSrvs.array.indexOf(cell.entry);
    // The arrow of the expanded row collapses it; the arrow of another row moves the strip there.
    if (target.name === 'boxArrow') this.extend(index === this._extendSrv ? -1 : index);
    else {
      this.chosen.run(cell.entry);
      this.hide();
    }
  }

  /** Expands the strip with the player's character on a server, and moves the servers below it. */
  private extend(index: number) {
    const { listSrvs, imgRole } = this.view;
    // Set before the refresh, because onRenderSrv reads it to place the rows and turn the arrow.
    this._extendSrv = index;
    this.Rotation();
    listSrvs.refresh();
    imgRole.visible = index >= 0;
    if (index < 0) return;
    // The rows below moved down by this much, so the content must grow equally for the last one to
    // stay within reach.
    listSrvs.content.height += STRIP;
    // A row may only be expanded if its server has a role, as the strip is filled from it.
    const { name, level, sex } = (listSrvs.array[index] as ServerEntry).role!;
    const portrait = resPath('uiAtlasClip', 'denglu', `img_role${sex ? 1 : 0}.png`);
    imgRole.getChildByName<Image>('imgPort')!.skin = portrait;
    imgRole.getChildByName<Label>('labRoleName')!.text = `${name}  ${StrUtils.ToLev(level)}`;
    listSrvs.content.addChild(imgRole);
    imgRole.y = ROW * index + STRIP_TOP;
  }

  private onRenderSrv(cell: SrvItem, index: number) {
    const isBelowStrip = this._extendSrv >= 0 && index > this._extendSrv;
    cell.y = ROW * index + (isBelowStrip ? STRIP : 0);
    cell.zOrder = index;
    cell.arrow.rotation = index === this._extendSrv ? 90 : 0;
  }

  /** Resets all arrows. */
  private Rotation() {
    for (const cell of this.view.listSrvs.cells) (cell as SrvItem).arrow.rotation = 0;
  }
}

/** Groups servers into "1-10服" and so on, newest first. */
function sectionsOf(servers: readonly ServerEntry[]): Section[] {
  // Ids count from 1, hence the subtraction: 10 gives section 0 and 11 gives section 1, which is
  // named "11-20服".
  const sectionOf = ({ id }: ServerEntry) => Math.floor((id - 1) / PER_SECTION);
  // Only sections that contain a server are listed, each once.
  const numbers = [...new Set(servers.map(sectionOf))].sort((one, other) => other - one);
  return numbers.map((at) => ({
    name: `${at * PER_SECTION + 1}-${(at + 1) * PER_SECTION}服`,
    servers: servers.filter((one) => sectionOf(one) === at).sort((a, b) => a.id - b.id),
  }));
}

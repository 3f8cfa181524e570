/**
 * The map of the guild war: larger than the screen and draggable, or zoomed out with islands in
 * guild colours. A tap selects an island and, if the player can march, the route to it.
 */

import {
  Box,
  type Handler,
  handler,
  type Image,
  type List,
  type Node,
  type Point,
  type PointerInput,
  Shape,
  Tween,
} from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { Fleet } from './map/Fleet';
import { CITY, Island, type Name, type Overlay } from './map/Island';
import { wayTo } from './map/ways';
import type { Warrior } from './War';

/** Colours by guild in map order; the first is red. */
const colours = ['Red', 'Green', 'Blue', 'Yellow', '5', '6', '7', '8', '9', '10'];
/** How many guilds have island pictures of their own. */
const SEASONS = 4;
const CHOSEN = 'Yellow';

const MAX_HEADS = 3;
const SCROLL_MS = 500;
const DASH = 10;

export class ClanFightMap extends Box {
  /** Called with the tapped island and whether the player can march there. */
  chosen: Handler<[island: number, isWay: boolean]> | undefined;
  /** Called after scrolling. */
  moved: Handler | undefined;
  /** Whether the map is zoomed out completely. */
  isOverview = false;
  /** Ships of marching players. */
  readonly fleet = new Fleet(this);

  private readonly islands = new Map<number, Island>();
  private selected: number[] = [];
  /** The player's island when he selected the route. */
  private chosenFrom = 0;

  created() {
    const fields = this.part<Box>('fields');
    const overlays = this.part<List>('listTopImgTmp');
    const names = this.part<List>('listNameTmp');
    for (const row of GetLB('clan_war_field_cp').where({})) {
      const picture = fields.getChildByName<Image>(row.coordinate);
      if (!picture) continue;
      const overlay = this.part('boxTopImgs').addChild(overlays.template!() as Overlay);
      const name = this.part('boxNames').addChild(names.template!() as Name);
      this.islands.set(row.id, new Island(row, picture, overlay, name));
      // Tapping the name selects the island too.
      for (const node of [picture, name]) node.on('click', this, this.choose, [row.id]);
    }
    this.drawWays();
    this.on('press', this, this.take);
    this.on('drag', this, this.tellMoved);
    this.on('click', this, this.clearTileClick);
  }
  private part<Part extends Node = Node>(name: string): Part {
    return this.getChildByName<Part>(name)!;
  }
  private get war() {
    return GlobalRef.s_ClanBattleMgr.war;
  }

  // ---- islands ----------------------------------------------------------------------------------

  /**
   * Redraws everything and removes all ships. Those still moving arrive with the next update of the
   * battlefield.
   */
  draw() {
    for (const id of this.islands.keys()) this.drawIsland(id);
    this.fleet.clear();
    this.drawHomes();
    this.dress();
  }

  /** Updates owner and guards of an island. */
  drawIsland(id: number) {
    const tile = this.war.tiles[id];
    this.islands.get(id)?.draw({
      name: tile?.ownerclanname ?? '',
      isOurs: this.war.own.includes(id),
      guardsBeaten: tile?.defeatedgardcnt ?? 0,
    });
  }
  /** Marks the harbour where the player is. */
  drawHomes() {
    const here = this.war.viewpoint;
    for (const [id, island] of this.islands) island.markHome(id === here);
  }

  /** Updates the guild colours of all islands after a change of owner. */
  dress() {
    const numbers = this.guildNumbers();
    for (const [id, island] of this.islands) {
      const guild = numbers.get(this.war.tiles[id]?.ownerclanid ?? 0) ?? 0;
      island.dress(guild <= SEASONS ? guild : 0);
      if (this.isOverview) island.light(colours[guild - 1]);
    }
  }

  /** Numbers the guilds from 1: first the owner of the city, then by island id. */
  private guildNumbers(): Map<number, number> {
    const ids = [CITY, ...this.islands.keys()];
    const owners = ids.map((id) => this.war.tiles[id]?.ownerclanid ?? 0).filter(Boolean);
    return new Map([...new Set(owners)].map((guild, at) => [guild, at + 1]));
  }

  /** The colour index of an island on the minimap, 0 for none. */
  colourOf(id: number): number {
    const guild = this.guildNumbers().get(this.war.tiles[id]?.ownerclanid ?? 0) ?? 0;
    return guild <= SEASONS ? guild : 0;
  }

  /** Called when the protection phase begins or ends. */
  showSavedAni(isProtected: boolean) {
    for (const island of this.islands.values()) island.protect(isProtected);
  }

  /** Shows the strongest fighters at an island until the last fight is over. */
  showTileFightAni(id: number, fighters: readonly Warrior[]) {
    const shown = [...fighters]
      .sort((a, b) => Number(b.fightscore) - Number(a.fightscore))
      .slice(0, MAX_HEADS);
    const left = shown.map((one) => this.war.timesOf(one).leftTime);
    this.showHeads(
      id,
      shown.map(({ headid }) => headid),
      Math.max(0, ...left),
    );
  }
  showHeads(id: number, heads: readonly number[], ms: number) {
    this.islands.get(id)?.showFight(heads.slice(0, MAX_HEADS), ms);
  }

  pictureOf(id: number): Image | undefined {
    return this.islands.get(id)?.picture;
  }

  /** Draws the routes between islands. */
  private drawWays() {
    const lines = new Shape();
    for (const { row, picture } of this.islands.values()) {
      for (const id of row.near ?? []) {
        const other = id > row.id && this.pictureOf(id);
        if (other) dash(lines, middleOf(picture), middleOf(other));
      }
    }
    this.part<Box>('boxWays').addChild(lines);
  }

  // ---- choosing ---------------------------------------------------------------------------------

  /** The selected island, or the whole route to it for a march. */
  get selectTiles(): readonly number[] {
    return this.selected;
  }

  private choose(id: number, input?: PointerInput) {
    input?.stop();
    if (!this.war.me || this.isOverview) return;
    this.clearTileClick();
    this.chosenFrom = this.war.me.onmapindex;
    const way = this.wayTo(id);
    this.selected = way ? [...way] : [id];
    for (const one of this.selected) this.islands.get(one)?.light(CHOSEN);
    this.chosen?.run(id, !!way);
  }

  /** Updates the route after the player has moved. */
  followPlayer() {
    const goal = this.selected.at(-1);
    if (goal && this.war.me?.onmapindex !== this.chosenFrom) this.choose(goal);
  }

  /**
   * Routes lead through own islands only. From a foreign island the player can only go back to
   * them.
   */
  private wayTo(id: number) {
    const { own, me } = this.war;
    const from = me!.onmapindex;
    const near = (one: number) => this.islands.get(one)?.row.near ?? [];
    const isOurs = (one: number) => own.includes(one);
    const isBorder = isOurs(from) && near(id).some(isOurs);
    if (from === id || !(isOurs(id) || isBorder)) return undefined;
    return wayTo(id, from, { near, isOurs });
  }

  clearTileClick() {
    if (!this.isOverview) for (const one of this.selected) this.islands.get(one)?.light();
    const hadAny = this.selected.length > 0;
    this.selected = [];
    if (hadAny) this.chosen?.run(0, false);
  }

  // ---- sizes and scrolling ----------------------------------------------------------------------

  private get window() {
    return this.parent!;
  }
  /** The scroll limits. */
  private get ends(): Point {
    const { width, height } = this.window;
    const { scaleX, scaleY } = this;
    return {
      x: Math.min(0, width - this.width * scaleX),
      y: Math.min(0, height - this.height * scaleY),
    };
  }

  setNormalSize() {
    this.isOverview = false;
    this.scaleX = this.scaleY = 1;
    for (const [id, island] of this.islands) {
      island.light(this.selected.includes(id) ? CHOSEN : undefined);
      island.showFromAfar(false);
    }
    this.scrollToMyPos();
  }

  /** Zooms out until the map fits the screen's height. */
  setMiddleSize() {
    this.clearTileClick();
    this.isOverview = true;
    Tween.clearAll(this);
    this.scaleX = this.scaleY = this.window.height / this.height;
    this.pos((this.window.width - this.width * this.scaleX) / 2, 0);
    for (const island of this.islands.values()) island.showFromAfar(true);
    this.dress();
  }

  private take(input: PointerInput) {
    const { x, y } = this.ends;
    const area = { x, y, width: -x, height: -y };
    Tween.clearAll(this);
    input.drag(this, { area, inertia: true });
  }
  private tellMoved() {
    this.moved?.run();
  }

  /** Centres a point of the map, within the scroll limits. */
  scrollTo(point: Point) {
    const { width, height } = this.window;
    const ends = this.ends;
    const x = Math.max(ends.x, Math.min(0, width / 2 - point.x));
    const y = Math.max(ends.y, Math.min(0, height / 2 - point.y));
    Tween.clearAll(this);
    Tween.to(this, { x, y }, SCROLL_MS, { update: handler(this, this.tellMoved) });
  }

  scrollToMyPos() {
    const picture = this.pictureOf(this.war.viewpoint);
    if (picture && !this.isOverview) {
      this.scrollTo({ x: picture.x + picture.width / 2, y: picture.y });
    }
  }
}

const middleOf = ({ x, y, width, height }: Node): Point => ({
  x: x + width / 2,
  y: y + height / 2,
});

function dash(lines: Shape, from: Point, to: Point) {
  const far = Math.hypot(to.x - from.x, to.y - from.y);
  const pointAt = (way: number) => ({
    x: from.x + ((to.x - from.x) * way) / far,
    y: from.y + ((to.y - from.y) * way) / far,
  });
  for (let way = 0; way < far; way += 3 * DASH) {
    lines.path([pointAt(way), pointAt(Math.min(far, way + DASH))], {
      line: '#d8f4f0',
      lineWidth: 3,
      alpha: 0.3,
    });
  }
}

/** A resource that unfolds to show the ways to get it. */

import type { Box, Label, List } from '#engine';
import { ItemTool, makeItem } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { GameAction } from '../managers/GameAction';
import { fitText } from '../runtime/fitText';
import type { Way } from '../runtime/runtime/RTGotItemCell';
import { FoldBox } from './FoldBox';
import type { Lesson } from './lessons';

const WAY = 72;
const BELOW = 16;

/** Between the names of places and the arrow, in px. */
const GAP = 10;

const findFeature = (id: number) => GetLB('gongneng_cp').find(id);

export class HResBox extends FoldBox {
  private thing = 0;
  private ways: readonly Way[] = [];

  private get list() {
    return this.rest.getChildByName<List>('ways')!;
  }
  protected get fullHeight() {
    return this.rest.y + this.list.height + BELOW;
  }

  protected override showData(lesson: Lesson | null) {
    if (!lesson) return;
    this.thing = lesson.itemid;
    const item = makeItem(this.thing);
    // Excludes features that aren't released yet.
    this.ways = ItemTool.getAccessList(item).filter(({ funid }) => !findFeature(funid)?.openSoon);
    this.list.height = this.ways.length * (WAY + this.list.spaceY) - this.list.spaceY;
    this.title.dataSource = { item, words: { dataSource: { name: item.baseInfo.name } } };
    this.drawPlaces();
    this.drawWays();
    this.extend = true;
  }
  /** Names the places to which the ways lead, beside the item's name and before the arrow. */
  private drawPlaces() {
    const words = this.title.getChildByName<Box>('words')!;
    const brief = words.getChildByName<Label>('brief')!;
    const arrow = this.title.getChildByName('arrow')!;
    const places = this.ways.map((way) => findFeature(GameAction.featureOf(way))?.funcName);
    const room = arrow.x - arrow.width / 2 - GAP - words.x - brief.x;
    fitText(brief, [...new Set(places)].filter(Boolean).join('、'), room);
  }
  drawWays() {
    this.list.array = this.ways.map((way): Way => ({ ...way, thing: this.thing }));
  }
}

/** A resource that unfolds to show the ways to get it. */

import type { List } from '#engine';
import { ItemTool, makeItem } from '#logic/entity/ItemTool';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { FoldBox } from './FoldBox';
import type { Lesson } from './lessons';

type Way = Row<'tujing_cp'>;

const WAY = 72;
const BELOW = 16;

const featureOf = ({ funid }: Way) => GetLB('gongneng_cp').find(funid);

export class HResBox extends FoldBox {
  private ways: readonly Way[] = [];

  private get list() {
    return this.rest.getChildByName<List>('ways')!;
  }
  protected get fullHeight() {
    return this.rest.y + this.list.height + BELOW;
  }

  protected override showData(lesson: Lesson | null) {
    if (!lesson) return;
    const item = makeItem(lesson.itemid);
    // Excludes features that aren't released yet.
    this.ways = ItemTool.getAccessList(item).filter((way) => !featureOf(way)?.openSoon);
    this.list.height = this.ways.length * (WAY + this.list.spaceY) - this.list.spaceY;
    const places = this.ways.flatMap((way) => featureOf(way)?.funcName ?? []);
    const words = { name: item.baseInfo.name, brief: [...new Set(places)].join('、') };
    this.title.dataSource = { item, words: { dataSource: words } };
    this.drawWays();
    this.extend = true;
  }
  drawWays() {
    this.list.array = [...this.ways];
  }
}

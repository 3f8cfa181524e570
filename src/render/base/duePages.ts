/** Visibility and order of the welfare and recharge pages, from `yeqiancontrol_cp`. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { GetLB } from '#logic/tables/CmnTable';
import type { RTNav } from '../runtime/runtime/RTNav';

const WIDTH = 110;

const rowOf = (id: number) => GetLB('yeqiancontrol_cp').getDetail(id)!;

/** Whether the page of a row is available. */
export function isDue(row: number): boolean {
  const { level, vip, openday, func } = rowOf(row);
  const { VipLev, data } = GlobalData;
  const isTime = GlobalData.MyLev() >= level && VipLev >= vip && data.SvrOpenDay > openday;
  return isTime && GlobalRef.s_FOpen.FunOK(Number(func));
}

/** Sorts the available tabs and adjusts the bar's width. */
export function showDue(bar: RTNav, rowOfTab: (tag: string) => number) {
  const order = ({ tag }: { tag: unknown }) => rowOf(rowOfTab(tag as string)).order;
  bar.items.sort((one, other) => order(one) - order(other));
  for (const item of bar.items) {
    const tag = item.tag as string;
    item.visible = bar.hasPage(tag) && isDue(rowOfTab(tag));
  }
  bar.refreshLabel();
  bar.width = WIDTH * bar.items.filter(({ visible }) => visible).length;
}

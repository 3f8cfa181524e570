/**
 * Base of the three towers' pages: a list of floors, scrolled to the next one to fight. Its doors
 * open whenever a new floor is reached.
 */

import { handler, type List, mainTimer, stage, type View, type ViewClass } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { standings } from '#logic/entity/standings';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { pbQueryFightResultRet } from '#netData';
import { LayJieSuan2 } from '../battle/LayJieSuan2';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import type { Floor, TowerFloor } from '../runtime/towers/TowerFloor';
import { TipMsg } from '../tips/TipMsg';

export type TowerView = View & { listTower: List };

/** Height of a floor. */
const STEP = 366;
const SCREEN = 1334;
const DOORS_MS = 100;
const WIN_BELOW_FIRST = 101568;
const AT_THE_TOP = '到塔顶了，看看风景吧';

export abstract class TowerPage<V extends TowerView> extends MgrCmn<V> {
  /** The highest floor won when the doors last opened. */
  private openedAbove = -1;
  private areDoorsShut = false;

  constructor(uiClass: ViewClass<V>) {
    super(uiClass);
  }

  /** Tab index, map type, and name in `standings`. */
  protected abstract readonly place: {
    page: number;
    map: number;
    tower: keyof typeof standings.floors;
  };
  /** Requests the state. */
  protected abstract askState(): void;
  /** Starts the fight on the next floor, from the result screen of the last one. */
  abstract QueryNextFight(): void;
  /** The number of floors. */
  protected abstract get count(): number;
  /** Content of a floor that isn't locked. */
  protected abstract floor(number: number, isNext: boolean): Omit<Floor, 'number' | 'state'>;

  override MgrInit() {
    const { page, map } = this.place;
    RTNav.AddNav('tabNav', page, this, 'boxContent', GlobalRef.m_TowerNav);
    LayJieSuan2.follow(map, {
      hasNext: () => !this.maxFloor,
      next: () => this.QueryNextFight(),
    });
    GlobalRef.s_HandleFight.RegHandler(map, this, this.fought);
  }

  /** The result screen leads to the next floor before the new state has arrived. */
  private fought({ thecode, win, insid }: pbQueryFightResultRet) {
    const isNext = !this.maxFloor && this.floor(this.top + 1, true).insid === insid;
    if (!thecode && win && isNext) standings.floors[this.place.tower]++;
  }

  /** Funds and red dots need the state, too, while the page is closed. */
  protected keepCurrent() {
    if (this.isUnlocked) this.askState();
  }

  /** The highest floor won. */
  protected get top(): number {
    return standings.floors[this.place.tower];
  }
  get maxFloor(): boolean {
    return this.top >= this.count;
  }

  /** Whether the button for the tower's growth fund is visible. */
  protected get sellsFund(): boolean {
    return GlobalRef.s_RechargeMgr.jiJinCanOpen() && PlatformInterface.getMe().canPay();
  }

  override Closed() {
    this.openedAbove = -1;
    mainTimer.clear(this, this.openDoors);
  }

  protected drawFloors() {
    if (!this.isOpen) return;
    const { listTower } = this.uiView!;
    const isNew = this.openedAbove !== this.top;
    if (isNew) this.areDoorsShut = true;
    const floors = floorsInSight(this.top, this.count, stage.height > SCREEN);
    listTower.array = floors.map((number) => this.entry(number));
    if (!isNew) return;
    this.openedAbove = this.top;
    const below = floors.indexOf(this.top + 1) + 2;
    const { scrollBar } = listTower;
    scrollBar.value = Math.max(0, Math.min(scrollBar.max, below * STEP - listTower.height));
    mainTimer.once(DOORS_MS, this, this.openDoors);
  }

  private entry(number: number): Floor {
    if (number > this.top + 1) return { ...LOCKED, number, act: handler(this, this.tellWhy) };
    const isNext = number > this.top;
    const isShut = isNext && this.areDoorsShut;
    return { number, state: isNext ? 'next' : 'done', isShut, ...this.floor(number, isNext) };
  }

  /** Why a floor is locked. */
  private tellWhy() {
    if (this.maxFloor) TipMsg.message(AT_THE_TOP);
    else TipMsg.messageLocal(WIN_BELOW_FIRST);
  }

  private openDoors() {
    const { listTower } = this.uiView!;
    const floors = listTower.array as readonly Floor[];
    const index = floors.findIndex(({ state }) => state === 'next');
    this.areDoorsShut = false;
    if (index < 0) return;
    floors[index]!.isShut = false;
    listTower.getCell<TowerFloor>(index)?.open();
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_TowerDoor);
  }
}

const LOCKED = {
  state: 'locked',
  power: 0,
  insid: 0,
  label: '',
} as const;

/**
 * Visible floors, highest first. A locked floor is added above the last one, so that the tower has
 * no visible end.
 */
export function floorsInSight(top: number, count: number, isLong: boolean): number[] {
  const above = (isLong ? 4 : 3) + (top ? 0 : 1);
  const highest = Math.min(top + above, count);
  const floors = Array.from({ length: highest }, (_, at) => highest - at);
  return highest <= top + 1 ? [top + 2, ...floors] : floors;
}

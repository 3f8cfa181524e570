/** Everything the server has sent about the player. Features access it through `GlobalData`. */

import { dayOf } from '#utils/calendar';
import { DAY } from '#utils/seconds';
import { campaign } from '../entity/Campaign';
import type { OnlyId } from '../net/onlyId';
import type { Row } from '../tables/CmnTable';
import { RecordBag } from './RecordBag';
import { RecordBase } from './RecordBase';
import { RecordCret } from './RecordCret';
import { RecordWealth } from './RecordWealth';

interface Slots {
  mainRole: RecordCret;
  crets: Map<number, RecordCret>;
  wealth: RecordWealth;
  bag: RecordBag;
  vault: RecordBag;
  treasure: RecordBag;
  vipTpl: Row<'vipbase_cp'> | undefined;
}

export class RecordData extends RecordBase<Slots> {
  Only64ID: OnlyId = 0;
  /** Unique id of the hero that represents the player. */
  LeaderID = 0;
  WorldLevel = 0;

  /** Maximum number of heroes. */
  BagSize = 0;
  /** Number of purchased extensions. */
  BagBuyTime = 0;
  /** Number of renames; the first one is free. */
  ReNameTime = 0;
  /** Today's worships in the arena and in the championship across servers. */
  arenaWorT = 0;
  CSGJSWorT = 0;
  /** Whether the gold rush event is active. */
  ActPGoldOpen = false;

  PlatStr = '';
  PlatFormID = 0;
  /** Whether several servers were merged into this one, and when, in seconds. */
  IsHefu = false;
  HefuTime = 0;
  /** Start of the server's first day, in seconds. */
  SvrOpenTime = 0;
  /** Age of the server when it was reported, in seconds. */
  OpenServerTimeDelta = 0;
  ExParagS = 0;
  ExParagM = 0;
  readonly jjcPassDay = 0;

  /** Creatures by job. */
  readonly classes = new Map<number, RecordCret>();
  /** Amounts of resources without a `ValueChangeType`, by resource type. */
  readonly coinCotainer: Record<number, number> = {};

  private createdOn: number | undefined;
  private toldSecs = 0;
  private toldAt = 0;

  constructor() {
    super({
      mainRole: new RecordCret(),
      crets: new Map(),
      wealth: new RecordWealth(),
      bag: new RecordBag(),
      vault: new RecordBag(),
      treasure: new RecordBag(),
    });
  }

  /** The player's character. */
  get OpCret() {
    return this.v('mainRole')!;
  }
  /** All creatures by the temporary ids given by the server. */
  get CretObj() {
    return this.v('crets')!;
  }
  get CoinRes() {
    return this.v('wealth')!;
  }
  get GetBag() {
    return this.v('bag')!;
  }
  get Vault() {
    return this.v('vault')!;
  }
  get treasure() {
    return this.v('treasure')!;
  }
  /** The row of the player's VIP level. */
  get GetVipLB() {
    return this.v('vipTpl');
  }

  IsOper(tmpId: number): boolean {
    return tmpId === this.OpCret.tmpID;
  }

  /** The next campaign stage. */
  get NowStageId(): number {
    return campaign.info?.curroundindex ?? 0;
  }
  get stagesWon(): number {
    return campaign.won;
  }

  /** Server time in whole seconds since 1970; 0 until it was received. */
  get SvrSecs(): number {
    if (!this.toldSecs) return 0;
    return this.toldSecs + Math.floor((Date.now() - this.toldAt) / 1000);
  }
  set SvrSecs(secs: number) {
    this.toldSecs = secs;
    this.toldAt = Date.now();
  }

  /** Days since the character was created; 0 if unknown. Set it after the server's time. */
  get CreateRole(): number {
    return this.createdOn === undefined ? 0 : dayOf(this.SvrSecs) - this.createdOn;
  }
  set CreateRole(days: number) {
    this.createdOn = dayOf(this.SvrSecs) - days;
  }

  /** Number of days since the server opened, starting at 1. */
  get SvrOpenDay(): number {
    return Math.floor((this.SvrSecs - this.SvrOpenTime) / DAY) + 1;
  }
}

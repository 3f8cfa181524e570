/** All that the server has told of the player. Features read it through `GlobalData`. */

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
  /** The player's id. */
  Only64ID: OnlyId = 0;
  /** Object id of the hero that stands for the player. */
  LeaderID = 0;
  /** Days since the role was made, 0 until it is known. */
  CreateRole = 0;
  WorldLevel = 0;

  /** So many heroes have room. */
  BagSize = 0;
  /** How often the player has bought room for more. */
  BagBuyTime = 0;
  /** How often the role was renamed; the first time is free. */
  ReNameTime = 0;
  /** Worships of today, in the arena and in the championship of all servers. */
  arenaWorT = 0;
  CSGJSWorT = 0;
  /** The gold rush is on. */
  ActPGoldOpen = false;

  PlatStr = '';
  PlatFormID = 0;
  /** Several servers were merged into this one, and when, in seconds. */
  IsHefu = false;
  HefuTime = 0;
  /** Start of the server's first day, in seconds. */
  SvrOpenTime = 0;
  /** How long it had been open when it said so, in seconds. */
  OpenServerTimeDelta = 0;
  ExParagS = 0;
  ExParagM = 0;
  readonly jjcPassDay = 0;

  /** Creatures by their job. */
  readonly classes = new Map<number, RecordCret>();
  /** Amounts of resources that have no `ValueChangeType`, by resource type. */
  readonly coinCotainer: Record<number, number> = {};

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

  /** The player's role. */
  get OpCret() {
    return this.v('mainRole')!;
  }
  /** Every creature by the id that the server gave it for the time being. */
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
  /** What the VIP level gives. */
  get GetVipLB() {
    return this.v('vipTpl');
  }

  IsOper(tmpId: number): boolean {
    return tmpId === this.OpCret.tmpID;
  }

  /** The stage of the campaign that comes next. */
  get NowStageId(): number {
    return campaign.info?.curroundindex ?? 0;
  }
  get stagesWon(): number {
    return campaign.won;
  }

  /** The server's clock, in whole seconds since 1970; 0 before the server has told it. */
  get SvrSecs(): number {
    if (!this.toldSecs) return 0;
    return this.toldSecs + Math.floor((Date.now() - this.toldAt) / 1000);
  }
  set SvrSecs(secs: number) {
    this.toldSecs = secs;
    this.toldAt = Date.now();
  }

  /** The day of the server's life, 1 on the first. */
  get SvrOpenDay(): number {
    return Math.floor((this.SvrSecs - this.SvrOpenTime) / DAY) + 1;
  }
}

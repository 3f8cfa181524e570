/** A fake player with heroes, items and money, for pages that display what he owns. */

import { makeManager } from '#classes';
import { LazyImage } from '#customUI/LazyImage';
import { classes, create } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import type { Looks } from '#logic/data/RecordCret';
import { RecordData } from '#logic/data/RecordData';
import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { PlatformInter } from '#logic/plat/PlatformInter';
import { CmnTable } from '#logic/tables/CmnTable';
import { TableParser } from '#logic/tables/TableParser';
import type { stSingleCardInfo } from '#netData';
import { MgrRoleSubFun } from '#render/managers/MgrRoleSubFun';
import { AvatarHandler } from '#render/role/AvatarHandler';
import { player } from '#utils/player';
import { load } from './world';

const HEROES = 500;

/**
 * Object keys are strings at run time, which is why startPlayer converts them back with Number.
 */
const amounts = {
  [Value.VCT_LEVEL]: 66,
  [Value.VCT_NOWEXP]: 620,
  [Value.VCT_MAXEXP]: 1000,
  [Value.VCT_NOWGOLD]: 1283456,
  [Value.VCT_YB]: 5420,
  15: 300,
  80: 68,
};

export async function startPlayer() {
  // The tables come first, because the bag and the heroes below are built from their rows.
  new TableParser().parse(await load('template/sgTabs', 'bytes'));
  await Promise.all(
    ['heroList', 'chests'].map((folder) => load(`res/atlas/ui/${folder}.json`, 'atlas')),
  );
  const record = new RecordData();
  player.record = record;
  for (const [id, amount] of Object.entries(amounts)) record.CoinRes.sv(Number(id), amount);
  record.GetBag.fill(CmnTable.GetLBList('wuping_cp_utf8').map(itemOf));
  GlobalData.Ability = { FightScore: 128450 };
  CardUtils.bindBaseAttrs();
  LoginDefine.s_LoginRoleStr = 's1.安若晴';
  const looks = { HeadId: 1902, btVipLev: 3, Feature: { sex: 0 } };
  record.OpCret.sv('feature', looks as Looks);
  BootStartorDefine.s_ClientVerStr = BootStartorDefine.BoostOption_Debug;
  classes.set('PlatformInter', PlatformInter);
  classes.set('LazyImage', LazyImage);
  classes.set('RenderMgr', RenderMgr);
  RenderMgr.s_DollIns = new AvatarHandler({} as never);
  Object.assign(globalThis, { gameArgs: { recharge: 'true' } });
  // Stand-ins for all managers, except the one that updates labels.
  GlobalRef.init(makeManager);
  // Some heroes are in the line-up, some in the hall of glory.
  const fights = (hero: number) => hero % 3 === 1;
  // Assigned after init, so that these three entries replace whatever makeManager supplied. The
  // check accepts ids 1, 4, 7 and so on, and serves both formation queries.
  Object.assign(GlobalRef, {
    s_SomeMgr: create(MgrRoleSubFun),
    s_FormationMgr: { IsInFormation: fights, IsInFormationType: fights },
    s_fengshen: { getIDs: () => [2, 42, 43, 45] },
  });
  // Comes last, when the tables, the record and the managers are in place.
  EntityCardMgr.getMe().Create({ cards: heroes() });
}

/** Counts vary with the position in the table. */
function itemOf({ id }: { id: number }, place: number): EntityItem {
  // Counts lie between 1 and 120: places 0 to 4 give 1, 38, 75, 112 and 29. As 37 and 120 share no
  // factor, a count returns only after 120 places.
  const item = ItemUtils.GetItemData(new EntityItem(id, 1 + ((place * 37) % 120)));
  // The position plus one gives every item of the bag its own id, starting at 1.
  item.i64Id = place + 1;
  return item;
}

/** Heroes with all star counts, highest first. */
function heroes(): stSingleCardInfo[] {
  // The id decides only between equal stars, where the difference is 0, so the order is the same
  // on every start.
  const templates = CmnTable.GetLBList('cards_cp').sort((a, b) => b.star - a.star || a.id - b.id);
  // Templates are reused from the start if there are fewer than HEROES, while cardonlyid stays
  // unique. Levels fall from 300 to 1, reached at i = 299, and Math.max holds them there for the
  // remaining 200 heroes. The cast is needed because only some of the fields are filled.
  return Array.from({ length: HEROES }, (_, i) => ({
    cardid: templates[i % templates.length]!.id,
    cardonlyid: i + 1,
    lev: Math.max(1, 300 - i),
    insqua: 0,
  })) as stSingleCardInfo[];
}

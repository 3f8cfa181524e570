/** During an event, players can move the levels of a treasure to the treasure of the new hero. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { bag } from '../player/bag';
import { runOfKind } from './activities/timetable';

const ResultCode = {
  done: 0,
  closed: 1,
  noSource: 2,
  noTarget: 4,
  wrongTarget: 5,
  wrongSource: 6,
} as const;

/** Only treasures in the bag can be chosen, so that no line-up becomes weaker. */
const inBag = (player: Player, id: OnlyId) =>
  bag(player).items.find(({ i64ItemID }) => String(i64ItemID) === String(id));

export const feature: Feature = {
  requests: {
    '28.93': answeredBy(
      '28.93',
      (errcode, asked) => ({ ...asked, errcode }),
      (player, asked) => {
        // The swap needs both the activity kind and its group to be running; otherwise the request
        // ends here, before any item is looked at.
        if (!runOfKind(player.world, Kind.AC_Zhouka, Group.AD_SOMENEWCARD))
          refuse(ResultCode.closed);
        const source = inBag(player, asked.srcitemonlyid) ?? refuse(ResultCode.noSource);
        const target = inBag(player, asked.targetitemonlyid) ?? refuse(ResultCode.noTarget);
        const isHis = target.dwBaseID === GlobalID.getVal(GameValue.treasureOfNewHero);
        // The target must still be at level 0, because the swap overwrites its level and `nparm`
        // instead of adding to them.
        if (!isHis || target.gemstoneID) refuse(ResultCode.wrongTarget);
        const mayGive = GetLB('lingbaozhihuan_cp').where({ itemID: source.dwBaseID }).length > 0;
        // The source needs a row in the table and at least one level to hand over. Equal base ids
        // are refused too, so levels can't move between two copies of the new hero's treasure.
        if (!mayGive || !source.gemstoneID || source.dwBaseID === target.dwBaseID) {
          refuse(ResultCode.wrongSource);
        }
        // Read before the source is cleared, since the reply still needs the level. A source at
        // level 12 with `nparm` 3 leaves the target at 12 and 3 and itself at 0 and 0.
        const { gemstoneID: level, nparm = 0 } = source;
        Object.assign(target, { gemstoneID: level, nparm });
        Object.assign(source, { gemstoneID: 0, nparm: 0 });
        return { ...asked, errcode: ResultCode.done, srcitemnewlev: 0, taritemnewlev: level! };
      },
    ),
  },
};

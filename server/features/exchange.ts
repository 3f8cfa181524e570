/** Exchanges: items at a fixed rate, fragments for heroes, and heroes for items. */

import { QueryType } from '#enmu/cmn/QueryType';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { answeredBy, type Feature, refuse } from '../feature';
import { handOver, reward, take } from '../goods';
import { type Codes, takeMaterial } from '../material';
import { addHero, heroOf, needRoom, templateOf } from '../player/heroes';

/** Error codes of exchanging items. */
const NOT_EXCHANGED = 1;
const TOO_FEW = 3;
const EXCEEDS_STACK = 5;

/** Error codes of turning fragments into heroes. */
const BECOME_NOBODY = 2;
const TOO_FEW_FRAGMENTS = 3;
const NO_ROOM = 4;

/** Result codes of unbinding heroes. */
const CAN_BE_UNBOUND = 0;
const UNBOUND = 13;
/**
 * Handed to takeMaterial for its refusals; the code for a missing hero is also used directly
 * below.
 */
const codes: Codes = { missing: 1, inUse: 3 };
const LACKS_ITEMS = 2;
const CANNOT_BE_UNBOUND = 4;
const TOO_MANY = 5;
const MAX_AT_ONCE = 10;

export const feature: Feature = {
  requests: {
    '2.111': answeredBy('2.112', 'thecode', (player, { srcitem, exchangecount }) => {
      // The pair holds the item received and how many of the source it costs. With a rate of 5, an
      // exchange of 3 takes 15 and gives 3. An item without such a pair is refused.
      const [target, rate] = GetLB('wuping_cp_utf8').find(srcitem)?.isDuihuan ?? [];
      if (!target || !rate || exchangecount < 1) refuse(NOT_EXCHANGED);
      // One request gives at most a full stack of the target.
      if (exchangecount > CmnTable.GetItemLB(target)!.overlapCount) refuse(EXCEEDS_STACK);
      take(player, [[srcitem, rate * exchangecount]], TOO_FEW);
      reward(player, [[target, exchangecount]]);
      return {};
    }),

    /** Turns fragments into heroes. */
    '3.43': answeredBy('3.44', 'thecode', (player, { useinfos }) => {
      const heros = useinfos.map(({ itemid: fragment, itemcount }) => {
        const { reqNum, products } = GetLB('suipian_cp').find(fragment) ?? refuse(BECOME_NOBODY);
        // Only the first product counts, even if the table lists several.
        const hero = products?.[0]?.first;
        if (!hero || !reqNum || itemcount < 1) refuse(BECOME_NOBODY);
        // The count is that of heroes, not fragments: 2 heroes at 30 fragments each take 60.
        take(player, [[fragment, reqNum * itemcount]], TOO_FEW_FRAGMENTS);
        // Checked for each entry after the heroes of earlier entries were added, so these already
        // take up room.
        needRoom(player, itemcount, NO_ROOM);
        for (let i = 0; i < itemcount; i++) addHero(player, hero);
        return { itemid: hero, itemcount };
      });
      return { heros };
    }),
  },

  queries: {
    /**
     * Unbinds heroes, which turns them into tradable items. Without `parm1` it only checks whether
     * they can be unbound.
     */
    [QueryType.QT_UnbindCards]: (player, { parm1, repparm1: ids }) => {
      if (!ids.length || ids.length > MAX_AT_ONCE) refuse(TOO_MANY);
      const remains = ids.map((id) => {
        const { UnBind: item } = templateOf(heroOf(player, id) ?? refuse(codes.missing));
        if (StrUtils.isEmpty(item)) refuse(CANNOT_BE_UNBOUND);
        // One unbinding item is taken per hero, inside the loop, so the stock must suffice for the
        // whole selection.
        take(player, [[GlobalID.getVal(GameValue.unbindItem), 1]], LACKS_ITEMS);
        return item;
      });
      handOver(player, remains.join('|'));
      takeMaterial(player, ids, codes);
      // The mere check runs through the same steps as the real unbinding and then ends in a
      // refusal with code 0. It therefore depends on a refusal undoing what was changed before it.
      if (!parm1) refuse(CAN_BE_UNBOUND);
      return UNBOUND;
    },
  },
};

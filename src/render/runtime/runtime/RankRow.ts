/** The row of somebody in a ranking: `view.listRank.array = [{ rank: 1, name: '齐天', head: 1006, value: '98.6万' }]`. */

import { Box, type Image } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { OnlyId } from '#logic/net/onlyId';
import { TipMsg } from '../../tips/TipMsg';

export interface Ranked {
  /** 0 for somebody who isn't listed; nothing before the ranking has come. */
  rank: number | undefined;
  name: string;
  /** Below the name: his level, his guild, whose hero it is. */
  note?: string;
  value: string | number;
  /** The id of a player's head, or the picture of a hero's. */
  head?: number | string;
  /** The frame that a player wears around it; without one it is the one that everybody has. Heroes and guilds have none. */
  frame?: number;
  /** Who it is: a tap on another player shows him. 0 for somebody whom only a table knows: there is nothing to show. */
  player?: OnlyId;
}

/** Stands for a guild in the place of a head. */
export const GUILD_HEAD = 'icon_guild';

const METALS = ['1st', '2nd', '3rd'];
const UNLISTED = '未上榜';
const NO_VISITS = '他今天不见客';

export class RankRow extends Box {
  created() {
    this.on('click', this, this.ask);
  }

  protected override showData(one: Ranked | null) {
    if (!one) return;
    const { rank, name, note = '', value, head, frame } = one;
    const metal = rank && METALS[rank - 1];
    this.fillChildren({
      honour: { visible: !!metal, skin: metal ? `ui/baseImg/honour${rank}.png` : '' },
      metal: { visible: !!metal, skin: metal ? `ui/baseImg/${metal}.png` : '' },
      rank: {
        visible: !metal,
        text: rank === 0 ? UNLISTED : (rank ?? ''),
        fontSize: rank ? 30 : 23,
      },
      name: { text: name, y: note ? 10 : 26 },
      note,
      value,
    });
    FeatureUtils.setHeadIcon(this.getChildByName('head'), head);
    const border = this.getChildByName<Image>('frame')!;
    border.visible = typeof head === 'number';
    FeatureUtils.setCosPortBorder(border, frame);
  }

  private ask() {
    // One's own row stands there before the ranking has come.
    const player = (this.dataSource as Ranked | undefined)?.player;
    if (player === undefined || player === LoginDefine.s_LoginOnlyID) return;
    if (Number(player)) GlobalRef.s_SomeMgr.QueryTarDetail(player);
    else TipMsg.message(NO_VISITS);
  }
}

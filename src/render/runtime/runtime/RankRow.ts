/**
 * A row of a ranking:
 * `view.listRank.array = [{ rank: 1, name: '齐天', head: 1006, value: '98.6万' }]`.
 */

import { Box, type Image, type Label } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { OnlyId } from '#logic/net/onlyId';
import { TipMsg } from '../../tips/TipMsg';
import { fitText } from '../fitText';
import { guildBanner } from './guildBanner';

export interface Ranked {
  /** 0 if unranked; undefined until the ranking has been received. */
  rank: number | undefined;
  name: string;
  /** Text below the name: level, guild, or a hero's owner. */
  note?: string;
  value: string | number;
  /** Id of a player's portrait, or picture of a hero. */
  head?: number | string;
  /** Frame of a player's head; the default one if undefined. Heroes have none. */
  frame?: number;
  /** Name of a guild, whose banner replaces the head. */
  guild?: string;
  /** A tap opens this player's profile. 0 for fictitious players, who have none. */
  player?: OnlyId;
}

const METALS = ['1st', '2nd', '3rd'];
/** Between name and value. */
const GAP = 16;
const UNLISTED = '未上榜';
const NO_VISITS = '他今天不见客';

export class RankRow extends Box {
  created() {
    this.on('click', this, this.ask);
  }

  protected override showData(one: Ranked | null) {
    if (!one) return;
    const { rank, name, note = '', value, head, frame, guild } = one;
    const metal = rank && METALS[rank - 1];
    this.fillChildren({
      honour: { visible: !!metal, skin: metal ? `ui/baseImg/honour${rank}.png` : '' },
      metal: { visible: !!metal, skin: metal ? `ui/baseImg/${metal}.png` : '' },
      rank: {
        visible: !metal,
        text: rank === 0 ? UNLISTED : (rank ?? ''),
        fontSize: rank ? 30 : 23,
      },
      name: { y: note ? 10 : 26 },
      value,
      ...guildBanner(guild ?? ''),
    });
    const score = this.getChildByName('value')!;
    for (const [part, text] of Object.entries({ name, note })) {
      const label = this.getChildByName<Label>(part)!;
      fitText(label, text, score.x - label.x - GAP);
    }
    const isGuild = guild !== undefined;
    const portrait = this.getChildByName('head')!;
    portrait.visible = !isGuild;
    if (!isGuild) FeatureUtils.setHeadIcon(portrait, head);
    const border = this.getChildByName<Image>('frame')!;
    border.visible = !isGuild && typeof head === 'number';
    FeatureUtils.setCosPortBorder(border, frame);
  }

  private ask() {
    // The player's own row is shown before the ranking has been received.
    const player = (this.dataSource as Ranked | undefined)?.player;
    if (player === undefined || player === LoginDefine.s_LoginOnlyID) return;
    if (Number(player)) GlobalRef.s_SomeMgr.QueryTarDetail(player);
    else TipMsg.message(NO_VISITS);
  }
}

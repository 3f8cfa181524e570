/** Log of pieces that the player took from others or lost to them. */

import { GetLB } from '#logic/tables/CmnTable';
import type { pbRTSyncMyLog } from '#netData';
import { playerName } from '#utils/playerName';
import { LT } from '#utils/StrUtils';
import { LogWindow, said, stressed } from '../windows/LogWindow';

/** Texts before and after the other player's name. */
const TAKEN = [102079, 102080] as const;
const LOST = [102081, 102082] as const;
const [RED, GREEN] = ['#b93434', '#29794f'];

export class RobRecTip extends LogWindow<pbRTSyncMyLog> {
  protected shown() {
    return {
      title: '战报',
      nothing: '没人来过，连猫都没有',
      lines: this.m_Data!.loginfos.map(({ logtime, logtype, pieceid, piecenum, targetname }) => {
        const [before, after] = logtype ? TAKEN : LOST;
        const piece = `${GetLB('wuping_cp_utf8').find(pieceid)?.name}*${piecenum}`;
        const who = stressed(playerName(targetname), RED);
        const text = `${said(LT(before))} ${who} ${said(LT(after))} ${stressed(piece, GREEN)}`;
        return { time: logtime, text };
      }),
    };
  }
}

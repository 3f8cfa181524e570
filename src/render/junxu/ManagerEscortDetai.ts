/** Details of a cart: its guards, and the loot of a robbery. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { EscortAsk, lootOf } from '#logic/entity/escort';
import { thingsOf } from '#logic/entity/ItemTool';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbEscortDetailInfo, pbEscortSyncDetailInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import { isOfOwnGuild } from './ManagerEscortRob';
import { cartName } from './qualities';

const Text = { none: 100485, might: 100495, left: 100613 } as const;
/** Layout positions; without a helper the lower part moves up. */
const WHOLE = 884;
/**
 * Height of the helper's strip. Without a helper the window shrinks from 884 to 786 and the lower
 * box moves from 376 to 278.
 */
const STRIP = 98;
const BELOW = 376;

export class ManagerEscortDetai extends TipsCmn<Views['junxu1'], pbEscortDetailInfo> {
  constructor() {
    super(view('junxu1'), false);
  }

  /**
   * Opens nothing by itself: the window appears when showCart gets an answer with a cart, and that
   * cart then becomes the `m_Data` which Draw reads.
   */
  ask(targetonlyid: OnlyId) {
    this.send2svr('31.119', { opttype: EscortAsk.details, targetonlyid }, this.showCart);
  }
  /** Carts that have arrived have no quality. */
  private showCart({ detailInfo }: pbEscortSyncDetailInfo) {
    if (detailInfo?.quality) this.open(detailInfo);
    else this.TurnOff();
  }

  override Draw() {
    const lay = this.uiView!;
    const cart = this.m_Data!;
    const { quality, assistname, assistfightscore, headid: headId, headframeid: frameId } = cart;
    const { playeronlyid: id, playerlev: level } = cart;
    lay.labTitle.text = cartName(quality);
    lay.boxPerson.dataSource = { id, headId, frameId, level };
    lay.labName.text = playerName(cart.playername);
    lay.labClan.text = cart.clanname || LT(Text.none);
    lay.labCP.text = `${LT(Text.might)} ${StrUtils.ToPower(cart.fightscore)}`;
    lay.imgQua.skin = GlobalRef.s_JunXu.getQuaSkin(quality);

    // The helper's name decides about the strip, the position of the lower box and the height
    // together, so these three have to stay in step.
    lay.boxHelper.visible = !!assistname;
    lay.box2.y = BELOW - (assistname ? 0 : STRIP);
    lay.height = WHOLE - (assistname ? 0 : STRIP);
    lay.labAssistName.text = playerName(assistname);
    const might = StrUtils.ToPower(assistfightscore);
    // Without a known strength the brackets are left out too.
    lay.labAssistCp.text = assistfightscore ? `(${LT(Text.might)} ${might})` : '';

    // Empty places in the line-up have card id 0 and are skipped.
    lay.listCard.array = cart.cardinfos.flatMap(({ cardid, cardlev }) =>
      cardid ? [CardUtils.genCard(cardid, cardlev)] : [],
    );
    lay.listItem.array = thingsOf(lootOf(quality, cart.escortendtick));
    const { JXDayGrabCnt, PlayerInfo } = GlobalRef.s_JunXu;
    lay.labTip.text = LT(Text.left);
    // Counts no robberies as used until the player's record has arrived.
    lay.labTipCnt.text = `${JXDayGrabCnt - (PlayerInfo?.dailyescortrobcount ?? 0)}`;
    // Whether the cart can be robbed is judged by its entry on the road, not by the details, since
    // canLoot needs its protection and the number of robberies. A cart that has left the road
    // disables the button.
    const car = GlobalRef.s_JunXu.GetOwnerOid(id);
    lay.btnCha.disabled = !car || !GlobalRef.s_JunXuMenu.canLoot(car);
    lay.btnCha.label = isOfOwnGuild(cart) ? '同公会' : '拦下它';
    // The player's own cart can be viewed but offers no robbery.
    lay.btnCha.visible = id !== GlobalData.data.Only64ID;
  }

  protected override taps(): Taps<'junxu1'> {
    // The id is read when the button is tapped, so it belongs to the cart shown at that moment.
    return this.closingAfter({ btnCha: () => GlobalRef.s_JunXu.rob(this.m_Data!.playeronlyid) });
  }
}

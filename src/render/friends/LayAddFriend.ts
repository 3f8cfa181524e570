/** Finds new friends by name, by id or from the server's suggestions. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FriendList } from '#logic/entity/friends';
import type { stRelationInfo } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';

/** The highest 64-bit id. */
const MAX_ID = 2n ** 64n - 1n;

/**
 * Server messages fill one stored list, either with suggestions or with search results, and a flag
 * records which. Opening and adding everyone depend on that flag, so offer sets list and flag
 * together.
 */
export class LayAddFriend extends MgrCmn<Views['haoyou5']> {
  override leavesOthers = true;

  private m_Recommands: stRelationInfo[] = [];
  private _isSearch = false;

  constructor() {
    super(view('haoyou5'));
  }

  protected override takes(): Takes {
    return {
      '10.29': ({ _infos }) => this.offer(_infos, false),
      '10.13': ({ results }) => this.offer(results, true),
    };
  }
  /** Nobody was found: the last search's result must not remain. */
  protected override results(): Results {
    // A dwRet of 0 ends the expression before the call, so the stored list stays as it is.
    return { '10.12': ({ dwRet }) => dwRet && this.offer([], true) };
  }

  /**
   * With redrawOnly, a closed window stays closed. MgrRelation calls it this way after its own
   * redraws, which keeps the friend count here current.
   */
  Open(redrawOnly = false) {
    if (!redrawOnly) this.TurnOn();
    else if (this.isOpen) this.draw();
  }

  /**
   * Stores the list even while the window is closed, so that Opened can draw it later.
   */
  private offer(people: stRelationInfo[], isSearch: boolean) {
    this.m_Recommands = people;
    this._isSearch = isSearch;
    if (this.isOpen) this.draw();
  }

  override InitLay() {
    this.uiView!.inputName.on('enter', this, this.ChkAdd);
  }
  override Opened() {
    this.uiView!.inputName.text = '';
    // The last search has replaced the suggestions.
    if (this._isSearch) this.send2svr('10.28');
    this.draw();
  }

  private draw() {
    const lay = this.uiView!;
    const count = GlobalRef.s_FriendMgr.listOf(FriendList.friends).length;
    lay.listRecFriends.array = this.m_Recommands;
    lay.labFriendNum1.text = `${LT(100657)}${count}/${GlobalID.getVal(GameValue.friends)}`;
    lay.labNoRecTip.visible = !this.m_Recommands.length;
    lay.btnAddAllRec.visible = this.m_Recommands.length > 0;
  }

  protected override taps(): Taps<'haoyou5'> {
    return {
      btnAdd: this.ChkAdd,
      btnAddAllRec: this.addAll,
    };
  }

  /**
   * Only text made up entirely of digits counts as an id: "12a" is searched as a name, "123" as an
   * id. The test for other characters must come before BigInt, which throws on them. BigInt also
   * keeps ids beyond 2^53 exact for the comparison with MAX_ID.
   */
  private ChkAdd() {
    const text = this.uiView!.inputName.text.trim();
    if (!text) TipMsg.messageLocal(101439);
    else if (text.includes('.')) TipMsg.messageLocal(200276);
    else if (/\D/.test(text)) this.send2svr('10.12', { szName: text });
    else if (BigInt(text) > MAX_ID) TipMsg.messageLocal(200276);
    else this.send2svr('10.12', { onlyid: text });
  }

  /**
   * For suggestions, one message covers them all. After a search, only the first result gets a
   * request, by its id and with an empty name.
   */
  private addAll() {
    const [first] = this.m_Recommands;
    if (!this._isSearch) GlobalRef.s_FriendMgr.AddFromRecomm();
    else if (first) GlobalRef.s_FriendMgr.QueryAddF(FriendList.friends, '', first.dwOnlyId);
    this.TurnOff();
  }
}

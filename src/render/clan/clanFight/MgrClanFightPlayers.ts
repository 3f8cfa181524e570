/** Players at the selected island: attackers, defenders, and current fights. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { gameArgs } from '#utils/gameArgs';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { dropGone, withGone } from '../../runtime/goneRows';
import { StageMgr } from '../../StageMgr';
import { BindLSTip } from '../../scrollHints';
import { islandName } from './War';

/** Pages of the window. */
const Queue = { attackers: 0, defenders: 1, duels: 2 } as const;

/**
 * Displays the queues of the island that is open on the war's screen. It keeps nothing but the
 * chosen page: each drawing reads the queues again from `war`, so `refresh` needs no data.
 */
export class MgrClanFightPlayers extends MgrCmn<Views['clanFight/clanFightPlayers']> {
  private page: number = Queue.attackers;

  constructor() {
    super(view('clanFight/clanFightPlayers'));
  }

  open(page: number) {
    // Must be set before turning on, because `BeforeTurnOn` selects the tab from it.
    this.page = page;
    this.TurnOn();
  }
  /** Called when players arrive, leave or change their state. */
  refresh() {
    if (this.isOpen) this.draw();
  }

  override CanOpen(): boolean {
    return gameArgs.isDebug || GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_CBattle);
  }
  override InitLay() {
    const { tabClanQueue, listPlayers, listFighting, imgNext, imgNextDuel } = this.uiView!;
    StageMgr.GetMe().SFree(this);
    tabClanQueue.selectHandler = handler(this, this.choose);
    BindLSTip(listPlayers, imgNext);
    BindLSTip(listFighting, imgNextDuel);
  }
  override BeforeTurnOn() {
    this.uiView!.fieldName.text = islandName(GlobalRef.s_ClanBattleMgr.screen.openTile);
    this.uiView!.tabClanQueue.selectedIndex = this.page;
    this.choose(this.page);
  }
  private choose(page: number) {
    this.page = page;
    // Comes before drawing, because `draw` passes the list to `withGone`, and rows of the previous
    // page don't belong in the new one.
    dropGone(this.uiView!.listPlayers);
    this.draw();
    this.uiView!.listPlayers.scrollTo(0);
  }

  private draw() {
    const { listPlayers, listFighting, imgNothing } = this.uiView!;
    const { war, screen } = GlobalRef.s_ClanBattleMgr;
    const { attackers, defenders, duels } = war.queuesAt(screen.openTile);
    // There is no entry for the duels page, so `people` is undefined there, and that switches to
    // the other list. An empty queue is still an array and keeps the player list visible.
    const people = [attackers, defenders][this.page];
    const rows = withGone(listPlayers, people ?? [], ({ onlyid }) => onlyid);
    listPlayers.visible = !!people;
    listFighting.visible = !people;
    listPlayers.array = rows;
    listFighting.array = people ? [] : duels;
    // Counts `rows` rather than `people`, so the empty picture depends on what the list really
    // shows.
    imgNothing.visible = !(people ? rows : duels).length;
  }
}

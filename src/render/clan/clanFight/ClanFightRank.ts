/** Ranking and prizes of the guild war. Opens when the ranking arrives. */

import { handler } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type {
  pbClanBattleRank_Clan,
  pbClanBattleRank_Player,
  pbSyncClanBattleRank,
} from '#netData';
import { playerName } from '#utils/playerName';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import type { Ranked } from '../../runtime/runtime/RankRow';
import { BindLSTip } from '../../scrollHints';
import { TipsCmn } from '../../tips/TipsCmn';
import { ownRow } from '../../windows/own';
import { prizeBands } from '../../windows/RankingWindow';

/**
 * The server's "31.62" message opens the window and becomes its `m_Data`, from which both ranking
 * pages are built. The first tab chooses between guilds, players and prizes: `showPage` turns the
 * message into rows for the shared list and fills the player's own row beneath them. Prizes don't
 * depend on the message. They come from configuration tables, and a second tab with its own
 * handler, `drawPrizes`, chooses the table. The numbers here are tab indices, and the first two
 * serve both tabs.
 */
const [GUILDS, PEOPLE, PRIZES] = [0, 1, 2];

export class ClanFightRank extends TipsCmn<Views['clanFight/clanFightRank'], pbSyncClanBattleRank> {
  constructor() {
    super(view('clanFight/clanFightRank'));
  }
  protected override takes(): Takes {
    return { '31.62': (ranks) => this.open(ranks) };
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.tabRankType.selectHandler = handler(this, this.showPage);
    lay.tabRwdType.selectHandler = handler(this, this.drawPrizes);
    BindLSTip(lay.listRank, lay.imgNextRank);
    BindLSTip(lay.listStageRwd, lay.imgTipMoreStage);
    lay.tabRwdType.selectedIndex = GUILDS;
  }
  override Draw() {
    // The page is also drawn directly, so new data reaches the list even if the guild tab was
    // already selected.
    this.uiView!.tabRankType.selectedIndex = GUILDS;
    this.showPage(GUILDS);
  }

  /**
   * Returns early for the prizes, because `drawPrizes` fills that box, and also while no ranking
   * has arrived.
   */
  private showPage(page: number) {
    const { boxRank, boxStageRwd, listRank, rowOwn } = this.uiView!;
    boxStageRwd.visible = page === PRIZES;
    boxRank.visible = page !== PRIZES;
    if (page === PRIZES || !this.m_Data) return;
    const { clanranks, playerranks } = this.m_Data;
    const rows = page === PEOPLE ? playerranks.map(personRow) : clanranks.map(guildRow);
    listRank.array = rows;
    listRank.scrollTo(0);
    // Player rows keep the player's ID, so the own place can be found among the finished rows.
    // Guild rows have no ID, so that search needs the raw message entries.
    rowOwn.dataSource = page === PEOPLE ? ownPlace(rows) : ownGuild(clanranks);
  }

  private drawPrizes(kind: number) {
    const table = kind === PEOPLE ? 'clan_war_reward_personal_cp' : 'clan_war_reward_clan_cp';
    const bands = CmnTable.GetLBList(table);
    this.uiView!.listStageRwd.array = prizeBands(bands.map(({ order, rwd }) => [order, rwd]));
  }
}

const guildRow = ({ clanname, clanpoint, clanrank }: pbClanBattleRank_Clan): Ranked => ({
  rank: clanrank,
  name: playerName(clanname),
  guild: playerName(clanname),
  value: StrUtils.ShowCoinStr(clanpoint),
});
/**
 * If a guild is listed twice, its last entry counts. Without an entry the row shows rank 0 and
 * value 0 under the guild's own name.
 */
function ownGuild(guilds: readonly pbClanBattleRank_Clan[]): Ranked {
  const own = guilds.findLast(({ clanid }) => clanid === ClanDataMgr.CalnId);
  const name = playerName(ClanDataMgr.ClanName);
  const unlisted = { rank: 0, name, guild: name, value: 0 };
  return own ? guildRow(own) : unlisted;
}
function ownPlace(people: readonly Ranked[]): Ranked {
  const own = people.find(({ player }) => player === LoginDefine.s_LoginOnlyID);
  return ownRow({ rank: own?.rank ?? 0, value: own?.value ?? 0 });
}
/**
 * These entries are ranked by their position, so the server's order must be kept: index 0 becomes
 * rank 1. Guilds bring their own rank instead. An unknown title leaves the note empty.
 */
const personRow = (info: pbClanBattleRank_Player, at: number): Ranked => ({
  rank: at + 1,
  name: playerName(info.playername),
  note: GetLB('title_cp').find(info.titleid)?.name ?? '',
  head: info.headid,
  player: info.playeroid,
  value: StrUtils.ShowCoinStr(info.playerpoint),
});

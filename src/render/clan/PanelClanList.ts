/** Guilds the player can join, with requirements, search by name, and a button to found one. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { lineUps } from '#logic/entity/LineUps';
import type { stClanSynopsisForApply } from '#netData';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type ListRow, type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { nowActsOn } from '../runtime/nowActsOn';
import { guildBanner } from '../runtime/runtime/guildBanner';
import { BindLSTip } from '../scrollHints';
import { LayCreateClan } from './LayCreateClan';

/**
 * Shows guilds from either the general list or a search, and lets the player apply or withdraw
 * from each row. `resendRequests` picks the request from the stored search text, and both kinds of
 * answer end in `list`, which stores and draws them. When an application has been answered,
 * `reload` marks the rows as outdated and asks again; until `list` runs, taps on the apply buttons
 * do nothing.
 */
const MET = '#494949';
const NOT_MET = '#cb192b';
const [APPLY, WITHDRAW] = ['6.6', '6.30'] as const;

export class PanelClanList extends MgrCmn<Views['guild']> {
  /** Undefined until loaded. */
  private guilds: readonly stClanSynopsisForApply[] | undefined;
  /** Whether applications have changed since the list was sent. */
  private isOutdated = false;
  /** The current search text. */
  private keyword = '';

  constructor() {
    super(view('guild'));
  }

  protected override takes(): Takes {
    return {
      '6.5': ({ ClanMsg }) => this.list(ClanMsg),
      // Only members get this list.
      '6.4': () => this.isOpen && !ClanDataMgr.ClanDB && this.send2svr('6.28'),
      '6.22': ({ infos }) => this.list(infos),
      // A guild has declined the application.
      '6.1': this.reload,
      UIE_Answered: (request) => {
        // Both requests change whether the player has applied to a guild, which the rows on screen
        // still show as before.
        if (request === APPLY || request === WITHDRAW) this.reload();
      },
    };
  }
  private reload() {
    // A closed window needs no reload, since `Opened` asks for the list itself.
    if (!this.isOpen) return;
    this.isOutdated = true;
    this.resendRequests();
  }
  private list(guilds: readonly stClanSynopsisForApply[]) {
    this.isOutdated = false;
    this.guilds = guilds;
    if (this.isOpen) this.draw();
  }

  override InitLay() {
    const { cNotFullMem, iSearch, listGuild, imgMore } = this.uiView!;
    // The tick box counts only in the general request, so clicking it also drops the search text.
    cNotFullMem.clickHandler = handler(this, this.askForAll);
    iSearch.on('enter', this, this.search);
    BindLSTip(listGuild, imgMore);
  }
  override Opened() {
    this.uiView!.iSearch.text = this.keyword = '';
    // Draws the guilds kept from the last opening, so that the window is not blank until the
    // answer comes.
    this.draw();
    this.resendRequests();
  }

  protected override taps(): Taps<'guild'> {
    return {
      btnSearch: this.search,
      btnCreate: () => LayCreateClan.getMe().TurnOn(),
    };
  }

  private askForAll() {
    this.uiView!.iSearch.text = this.keyword = '';
    this.resendRequests();
  }
  override resendRequests() {
    // A search sends only its text, without the `notFull` choice.
    if (this.keyword) this.send2svr('6.14', { keystring: this.keyword });
    else this.send2svr('6.3', { notFull: this.uiView!.cNotFullMem.selected });
  }
  /** An empty search text shows all guilds again. */
  private search() {
    // Trimming turns a text of spaces into an empty one, which leads to the general list.
    this.keyword = this.uiView!.iSearch.text.trim();
    this.resendRequests();
  }

  private draw() {
    const { listGuild, labNoGuildTip1 } = this.uiView!;
    const guilds = this.guilds ?? [];
    listGuild.array = guilds.map((guild) => this.rowOf(guild));
    nowActsOn(listGuild, ...guilds.map(({ ClanInfo }) => ClanInfo!.clanID));
    // The tip needs a loaded list without guilds. Before the first answer `guilds` is undefined,
    // the comparison fails and the tip stays hidden.
    labNoGuildTip1.visible = this.guilds?.length === 0;
  }

  private rowOf({ ClanInfo, apply, levLimit, combatLimit }: stClanSynopsisForApply) {
    const { clanID, strClanName, strClanMasterName, clanLevel, clanMember, clanMemberMax } =
      ClanInfo!;
    const isFull = clanMember >= clanMemberMax;
    // Reaching the limit exactly is enough. This and the level only colour the conditions; they do
    // not disable the button. A level limit of 1 or less, or a might limit of 0, is not shown at
    // all.
    const isStrong = lineUps.scoreOf(0) >= combatLimit;
    const row: ListRow<'guild', 'listGuild'> = {
      ...guildBanner(playerName(strClanName)),
      name:
        `${cStr(playerName(strClanName), '#151515', 26)}&nbsp;` +
        cStr(`(${clanLevel}${LT(100493)}`, '#151515', 22),
      master: LT(100496) + playerName(strClanMasterName),
      num: { text: `${clanMember}/${clanMemberMax}`, color: isFull ? NOT_MET : '#5c3b38' },
      condi1: {
        text: levLimit > 1 ? LT(100494) + StrUtils.ToLev(levLimit) : '',
        color: GlobalData.MyLev() >= levLimit ? MET : NOT_MET,
      },
      condi2: {
        text: combatLimit ? LT(100495) + StrUtils.ShowCoinStr(combatLimit) : '',
        color: isStrong ? MET : NOT_MET,
      },
      btnApply: {
        label: labelOf(apply, isFull),
        // Otherwise a second tap would withdraw the application.
        isFree: !apply,
        gray: apply,
        disabled: isFull && !apply,
        clickHandler: handler(this, this.apply, [clanID, apply]),
      },
    };
    return row;
  }

  /** Applies to a guild, or withdraws the application. */
  private apply(clanID: number, hasApplied: boolean) {
    // `hasApplied` was bound when the row was drawn. On an outdated row it could send the opposite
    // of what the player wants, so the tap is dropped.
    if (!this.isOutdated) this.send2svr(hasApplied ? WITHDRAW : APPLY, { clanID });
  }
}

function labelOf(hasApplied: boolean, isFull: boolean): string {
  // Tested before `isFull`, because an application to a full guild can still be withdrawn: that
  // row's button stays enabled.
  if (hasApplied) return '撤回';
  return isFull ? '已满员' : '申请';
}

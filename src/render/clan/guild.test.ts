/*
 * Tests the guild pages from both ends: taps and text fields act as the player, while the server's
 * own functions change guilds behind the client's back. `beforeEach` starts a session and stores
 * its player in `ann`, through whose `world` the helpers find the guilds. Messages between the two
 * ends take time, so a step is usually followed by `until`, which waits for its effect on the
 * other end before the test goes on. '6.28' is sent after `join` where the client has to learn of
 * a guild that it didn't enter by itself.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ClanJobKind } from '#enmu/clan';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { fullName } from '../../../server/core/accounts';
import type { Player } from '../../../server/feature';
import { admit, decline } from '../../../server/features/guild/joining';
import { guilds, join, leave, membersOf, setJob } from '../../../server/guilds';
import { residentsOf } from '../../../server/residents';
import { alter } from '../../../tests/alter';
import { seeGains } from '../../../tests/gains';
import { answered, play } from '../../../tests/play';
import { read, said, tap, until } from '../../../tests/player';
import { GameAction } from '../managers/GameAction';
import { TipBox } from '../msgBox/TipBox';
import { StageMgr } from '../StageMgr';
import { LayClanHuoYue } from './LayClanHuoYue';
import { LayCreateClan } from './LayCreateClan';
import { PanelClanApplyList } from './PanelClanApplyList';
import { PanelClanDonate } from './PanelClanDonate';
import { PanelClanList } from './PanelClanList';
import { PanelClanMember } from './PanelClanMember';
import { PanelClanNotice } from './PanelClanNotice';

let ann: Player;
/**
 * The guild must exist at the time of the call: 面馆, for example, is found only after the test has
 * founded it.
 */
const guildNamed = (name: string) => guilds(ann.world).all.find((one) => one.name === name)!;
/** The apply button in a guild's row. */
function btnApplyOf(name: string): string {
  const rows = PanelClanList.getMe().uiView!.listGuild.array;
  // The number in the path counts from 1, so the row at index 2 gives `btnApply:3`. An unlisted
  // name gives 0, so the list must have arrived before.
  return `listGuild/btnApply:${rows.findIndex((row) => row.name.includes(name)) + 1}`;
}
const does = (action: () => unknown) => ann.world.run(action);

beforeEach(async () => {
  ann = await play({ level: 20, goods: '1_20001|2_500' });
});

test('a player without a guild finds one, withdraws an application, and enters the guild that accepts', async () => {
  GlobalRef.s_ClanMgr.TurnOn();
  await until(() => PanelClanList.getMe().uiView?.listGuild.array?.length === 6);
  await tap(btnApplyOf('听松阁'));
  await until(() => guildNamed('听松阁').applicants[ann.id]);
  await tap('撤回');
  // Looks at the server's applicants rather than at the button, so the second application starts
  // from a withdrawn one.
  await until(() => !guildNamed('听松阁').applicants[ann.id]);
  await tap(btnApplyOf('听松阁'));
  // Reads the row as the player sees it, because the refusal below has to change the button
  // without the list being opened again.
  const hasApplied = async () => (await read('listGuild')).includes('撤回');
  await until(hasApplied);
  does(() => decline(ann, guildNamed('听松阁')));
  await until(async () => !(await hasApplied()));
  await tap(btnApplyOf('蓬莱岛'));
  await until(() => GlobalRef.s_ClanMgr.isOpen);
  // Being accepted must replace the list of guilds with the page of the new guild.
  expect([await read('labName'), PanelClanList.getMe().isOpen]).toEqual(['蓬莱岛', false]);
  expect(GlobalRef.s_ClanMgr.uiView!.btnNotice.visible).toBe(false);
});

test('what a founder writes is text, and goes with him when he dissolves his guild', async () => {
  LayCreateClan.getMe().TurnOn();
  await until(() => LayCreateClan.getMe().isOpen);
  const { iName, iNotice } = LayCreateClan.getMe().uiView!;
  iName.text = '面馆';
  // The tags have to appear on the guild's page as they were typed, not as bold text.
  iNotice.text = '<b>汤面</b>管够';
  await tap('btnCreate');
  await until(() => ClanDataMgr.ClanName === '面馆');
  GlobalRef.s_ClanMgr.TurnOn();
  expect(await read('htmlNotice')).toContain('<b>汤面</b>管够');
  await until(() => GlobalRef.s_ClanMgr.uiView!.btnNotice.visible);

  // A new member must not close the editor, only a saved notice.
  const editor = PanelClanNotice.getMe();
  await tap('btnNotice');
  await until(() => editor.isOpen);
  const guests = residentsOf(ann.world).slice(0, 3);
  does(() => guests.map((one) => admit(one, guildNamed('面馆'))));
  // The founder and three guests.
  await until(() => ClanDataMgr.ClanData?.nNowMember === 4);
  await until(() => GlobalRef.s_ClanMgr.uiView!.htmlNotice.innerHTML.includes('进门了'));
  // The line about the new members has reached the page behind the editor by now, so a notice
  // arriving is not enough to close it.
  expect(editor.isOpen).toBe(true);
  // Four characters 50 times, 200 in all. It is typed before the connection is cut and saved after
  // it, so the text must survive the reconnect.
  const longest = '今天加蛋'.repeat(50);
  editor.uiView!.iNotice.text = longest;
  const { connection } = ann;
  connection!.socket.terminate();
  // Waits for a different connection, as the old one may still be in place for a moment after it
  // was cut.
  await until(() => ann.connection && ann.connection !== connection, 200);
  await answered();
  await tap('guildNotice/btnConfirm');
  await until(() => !editor.isOpen);
  expect(guildNamed('面馆').notice).toBe(longest);
  // The guests leave so that the founder is the last member, which the wait for a single row below
  // relies on.
  does(() => guests.forEach(leave));

  // The longest notice leaves the hall's plate free.
  await tap('成员');
  await until(() => PanelClanMember.getMe().memInfo?.msg.length === 1);
  await tap('btnLeave');
  await tap('确定');
  await until(() => !ClanDataMgr.ClanName);
  expect([ClanDataMgr.ClanPower, GlobalRef.s_ClanMgr.isOpen]).toEqual([-1, false]);
});

test('an empty guild is none', async () => {
  // Turns the answer for a player without a guild into one with an empty `Clandb`, and leaves real
  // guilds as they are.
  alter({ '6.29': (sent) => (sent.Clandb ? sent : { Clandb: {} }) });
  GlobalRef.s_ClanMgr.TurnOn();
  await tap('btnCreate');
  await until(() => LayCreateClan.getMe().isOpen);
  // Watches from here on, as the list may open before this. The answer to the next request must
  // neither close the window for founding a guild nor open the list again.
  const drawn = vi.spyOn(PanelClanList.getMe(), 'Opened');
  GlobalRef.send2svr('6.28');
  await until(() => ClanDataMgr.ClanData?.Clandb);
  expect([LayCreateClan.getMe().isOpen, drawn.mock.calls]).toEqual([true, []]);
  drawn.mockRestore();
});

test('the list of members tells the player of a promotion', async () => {
  does(() => join(ann, guildNamed('听松阁')));
  GlobalRef.send2svr('6.28');
  await until(() => ClanDataMgr.ClanName);
  // Keeps '6.36' from the client, so it has to learn of the promotion from the list of members.
  alter({ '6.36': () => undefined });
  does(() => setJob(ann, ClanJobKind.CJ_FuTongLing));
  PanelClanMember.getMe().TurnOn();
  await tap('btnApp');
  await until(() => PanelClanApplyList.getMe().isOpen);
});

test('a new vice leader reads so in his own row, also if the list is open', async () => {
  does(() => join(ann, guildNamed('听松阁')));
  GlobalRef.send2svr('6.28');
  await until(() => ClanDataMgr.ClanName);
  const members = PanelClanMember.getMe();
  members.TurnOn();
  // Gives undefined until the list has arrived, so `until` simply goes on waiting.
  const ownJob = () => members.memInfo?.msg.find(({ onlyId }) => onlyId === ann.id)?.power;
  // Waits for the old job first. Otherwise the list might arrive with the new one already in it,
  // and the update of an open list wouldn't be tested.
  await until(() => ownJob() === ClanJobKind.CJ_Normal);
  does(() => setJob(ann, ClanJobKind.CJ_FuTongLing));
  await until(() => ownJob() === ClanJobKind.CJ_FuTongLing);
});

test("the list of members doesn't begin with those of the last guild", async () => {
  const members = PanelClanMember.getMe();
  const namesOf = (guild: string) => membersOf(ann.world, guildNamed(guild)).map(fullName).sort();
  // Both sides are sorted, since the page has an order of its own and only the names matter.
  const listed = () => members.uiView?.listMass.array.map(({ cretName }) => cretName).sort();
  for (const guild of ['蓬莱岛', '听松阁']) {
    does(() => leave(ann));
    does(() => join(ann, guildNamed(guild)));
    GlobalRef.send2svr('6.28');
    await until(() => ClanDataMgr.ClanName === guild);
    members.TurnOn();
    // Waits for any rows, not for the right ones: rows left over from the first guild would end
    // the wait and then fail the comparison.
    await until(() => members.memInfo?.msg.length);
    expect(listed()).toEqual(namesOf(guild));
    members.TurnOff();
  }
});

test('a member who was expelled during a lost connection learns it after the reconnect', async () => {
  does(() => join(ann, guildNamed('蓬莱岛')));
  GlobalRef.send2svr('6.28');
  await until(() => ClanDataMgr.ClanName);
  GlobalRef.s_ClanMgr.TurnOn();
  await until(() => GlobalRef.s_ClanMgr.isOpen);
  does(() => leave(ann));
  // Closed right after the player was removed, so it is the reconnect that has to bring the news.
  ann.connection!.socket.close();
  await until(() => !ClanDataMgr.ClanName);
  expect([ClanDataMgr.ClanPower, GlobalRef.s_ClanMgr.isOpen]).toEqual([-1, false]);
});

test("joining through a chat link is confirmed, and the guild's pages close when the player is expelled", async () => {
  GameAction.followLink(`1?${guildNamed('蓬莱岛').id}`, { isFromPlayer: false });
  await until(() => ClanDataMgr.ClanName);
  // Removes the player on the server first and then sends the message, so whatever the client
  // requests in reply already finds him without a guild.
  const isExpelled = () => {
    leave(ann);
    ann.send('6.1', { btType: 90 });
  };
  const [GUILD, GUILD_WAR] = [5, 22];
  const saidByMembers = () =>
    [GlobalRef.s_ChatMgr, GlobalRef.s_ClanChat]
      .flatMap((chat) => chat.GetTypeMsg(0))
      .filter(({ btChatType }) => btChatType === GUILD || btChatType === GUILD_WAR);
  does(() => {
    for (const btChatType of [GUILD, GUILD_WAR])
      ann.send('2.9', { btChatType, szChatMsg: '面好了' });
  });
  // Two messages were sent, and each is expected in both chats, which makes four.
  await until(() => saidByMembers().length === 4);
  PanelClanDonate.getMe().TurnOn();
  await until(() => PanelClanDonate.getMe().isOpen);
  does(isExpelled);
  await until(() => !PanelClanDonate.getMe().isOpen);
  // What the members said must go from both chats together with the guild.
  expect(saidByMembers()).toEqual([]);

  // Windows and questions of these pages close, too.
  does(() => join(ann, guildNamed('蓬莱岛')));
  GlobalRef.send2svr('6.28');
  await until(() => ClanDataMgr.ClanName);
  GlobalRef.s_ClanTask.TurnOn();
  await tap('btnAll');
  await until(() => LayClanHuoYue.getMe().isOpen);
  // Opens a question on top of the window, so the expulsion has to close the page, its window and
  // the question at once.
  TipBox.STip('退出公会？', undefined);
  await until(() => StageMgr.GetMe().isAsking);
  does(isExpelled);
  await until(() => !GlobalRef.s_ClanTask.isOpen);
  expect([LayClanHuoYue.getMe().isOpen, StageMgr.GetMe().isAsking]).toEqual([false, false]);
});

test('gifts are limited per day, and need a guild', async () => {
  // Without a guild, the attempt to open the page gets a hint as its answer.
  PanelClanDonate.getMe().TurnOn();
  expect(said()).toContain('先加入公会，再来看看');
  does(() => join(ann, guildNamed('蓬莱岛')));
  GlobalRef.send2svr('6.28');
  await until(() => ClanDataMgr.ClanName);
  PanelClanDonate.getMe().TurnOn();
  for (let given = 1; given <= 3; given++) {
    await tap('btnCon:1');
    // Waits for the count before the next tap, so that three separate gifts are given.
    await until(() => ClanDataMgr.GiveTime?.nTimes === given);
    await seeGains();
  }
  // Logging in and donating are tasks worth 10 each; a donation gives 40.
  expect(GlobalData.data.CoinRes.GetValue(37)).toBe(3 * 40 + 2 * 10);
});

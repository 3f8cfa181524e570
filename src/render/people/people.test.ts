/*
 * Plays scenes between players through the real windows: chat, friends, mail, titles, names and
 * gift codes. play() logs a player in and returns the server's side of that player, so a test can
 * tap and read on the client and change or check the world on the server. Changes to the world go
 * through world.run, and their effects reach the client later, which is why most steps are
 * followed by until(). The managers in GlobalRef are shared state, so many tests close the windows
 * that they opened. Answers are altered or lost by helpers that must be set up before those
 * answers arrive.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { Image, type Panel, stage } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { AWAKE } from '#logic/entity/lords';
import { ownCode } from '#logic/entity/ownCode';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import type { stCretChat } from '#netData';
import { serverSeconds } from '#utils/player';
import { playerName } from '#utils/playerName';
import { DAY } from '#utils/seconds';
import { fullName, rename, role } from '../../../server/core/accounts';
import type { Player } from '../../../server/feature';
import { feature as chatting, say } from '../../../server/features/chat';
import {
  feature as befriending,
  circle,
  friendsOf,
  showToFriends,
} from '../../../server/features/friends';
import { wornTitle } from '../../../server/features/looks';
import { announce } from '../../../server/features/notices';
import { countOf } from '../../../server/goods';
import { isHere, personNamed } from '../../../server/people';
import { accompany } from '../../../server/player/lineUps';
import { lordOf } from '../../../server/player/lords';
import { letterBox, sendMail } from '../../../server/player/mail';
import { alter } from '../../../tests/alter';
import { seeGains } from '../../../tests/gains';
import { loseAnswers } from '../../../tests/loseAnswers';
import { answered, comeBack, play, upToDate } from '../../../tests/play';
import { find, placeOf, read, said, tap, tapAt, textsOn, until, wait } from '../../../tests/player';
import { RedDotBinder } from '../base/RedDotBinder';
import { LayAddFriend } from '../friends/LayAddFriend';
import { LayGotEasy } from '../item/LayGotEasy';
import { TitlePlaque } from '../runtime/runtime/TitlePlaque';
import { MgrActiviteCode } from '../setting/MgrActiviteCode';

const POINTS = 207011;
const INGOTS = 2;
const BEST_OF_SEASON = 101;
const STAG = 10001;

/**
 * Looks the resident up by full name, including the server's prefix. The name must exist in the
 * world, as the result is not checked.
 */
const resident = (player: Player) => personNamed(player.world, 's1.不败小石')!;
/**
 * Sets the text directly, without simulating keys. The input must already be on the stage.
 */
const write = (text: string) => {
  (find('inputWords') as any).text = text;
};
const chat = () => textsOn(find('boxMsg')!).join('\n');

// Covers both directions: markup that the player types, and a link that comes from somebody else.
// The exact source text has to be readable in the chat.
test('chat messages are shown literally, and markup in them has no effect', async () => {
  const ann = await play({ level: 30 });
  GlobalRef.s_ChatMgr.TurnOn();
  await until(() => find('inputWords'));
  write('<a href="13"><b>{c:ff0000 x}');
  await tap('btnSend');
  await until(() => chat().includes('<a href="13"><b>{c:ff0000 x}'));
  expect(find('inputWords')).toMatchObject({ text: '' });

  const stone = resident(ann);
  // Spoken on the server, so this text never passes through the player's own input.
  ann.world.run(() => say(stone, 7, { szChatMsg: "<a href='1?5'>点我</a>" }));
  await until(() => chat().includes("<a href='1?5'>点我</a>"));
  GlobalRef.s_ChatMgr.TurnOff();
});

test("whatever a player wears, the chat shows the channel and the player's whole name", async () => {
  const ann = await play({ level: 30 });
  const { s_ChatMgr: talk } = GlobalRef;
  const looks = { btVipLv: 12, titleid: BEST_OF_SEASON, DonateLev: 50 };
  // Collects for each name whether the title and the level picture are still shown.
  const left: boolean[][] = [];
  for (const szName of ['s1.云', 's1.踏月寻仙客', 's1.WWWWWWWWWW']) {
    ann.world.run(() => say(ann, 7, { szChatMsg: '在', szName, ...looks }));
    // Waits for the data before opening the window, so that the message is there when the chat is
    // drawn.
    await until(() => talk.GetTypeMsg(0).some((line) => line.szName === szName));
    talk.openWithType(0);
    await until(() => chat().includes(`[世界] ${playerName(szName)}`));
    const { boxName, imgTitle, imglev } = find('chatr') as any;
    // A negative position would mean that the name sticks out on the left.
    expect(boxName.x).toBeGreaterThanOrEqual(0);
    left.push([imgTitle.visible, imglev.visible]);
    talk.TurnOff();
  }
  // The pictures give way as names get longer: the short name keeps both, the middle one loses the
  // level, and the widest loses the title too.
  expect(left).toEqual([
    [true, true],
    [true, false],
    [false, false],
  ]);
});

test('the newest messages stay visible when the window gets lower, unless older ones are read', async () => {
  const ann = await play({ level: 30 });
  const height = stage.height;
  // The stage is shared with the tests that follow, so its height is restored even if this test
  // fails.
  onTestFinished(() => void stage.size(750, height));
  stage.size(750, 1624);
  for (let count = 1; count <= 20; count++) {
    ann.world.run(() => say(ann, 7, { szChatMsg: `第${count}句` }));
  }
  GlobalRef.s_ChatMgr.openWithType(7);
  await until(() => chat().includes('第20句'));
  const { vScrollBar: bar } = find('pMsg') as Panel;
  const before = bar.max;
  stage.size(750, 1000);
  // A lower window leaves more to scroll, so max must grow. A difference of 0 between max and
  // value means that the view is still at the very end.
  expect([bar.max > before, bar.max - bar.value]).toEqual([true, 0]);
  // Moves away from the end, as a reader of older messages would. The next change of height must
  // then leave the position alone.
  bar.value = 100;
  stage.size(750, 900);
  expect(bar.value).toBe(100);
  GlobalRef.s_ChatMgr.TurnOff();
});

test("new messages don't move the older ones that a player is reading", async () => {
  const ann = await play({ level: 30 });
  const { id: dwSrcOnlyId } = resident(ann);
  const { s_ChatMgr: talk } = GlobalRef;
  let count = 0;
  // Hands messages straight to the client, without the server. The counter numbers them, so each
  // can be recognised by its text.
  const receive = () =>
    talk.showChatInfo({ btChatType: 1, szChatMsg: `第${++count}句`, dwSrcOnlyId } as stCretChat);
  while (count < 100) receive();
  talk.TurnOn();
  await until(() => find('pMsg'));
  // On slow phones, the next message comes while the others are being drawn.
  const clock = vi.spyOn(performance, 'now').mockImplementation(() => clock.mock.calls.length * 99);
  talk.OpenPm(dwSrcOnlyId);
  // Message 101 arrives right after the talk was opened. It must neither get lost nor keep the
  // view from reaching the end.
  receive();
  clock.mockRestore();
  await until(() => chat().includes('第101句'));
  const { vScrollBar: bar } = find('pMsg') as Panel;
  expect(bar.value).toBe(bar.max);

  bar.value = 500;
  const before = chat();
  receive();
  // Both must hold: the position is the same, and the old lines are still at the top. If old lines
  // were removed, the text under an unchanged position would move.
  expect([bar.value, chat().startsWith(before)]).toEqual([500, true]);
  // Leads back to the end, after which the view follows new messages again and the oldest ones may
  // be dropped.
  await tap('labnewmsg');
  receive();
  expect([bar.value, textsOn(find('boxMsg')!)]).toEqual([
    bar.max,
    expect.not.arrayContaining(['第3句']),
  ]);
  talk.TurnOff();
});

test("a message that wasn't sent returns to the input, and a sent one doesn't", async () => {
  const ann = await play({ level: 30 });
  const { s_ChatMgr: talk } = GlobalRef;
  talk.TurnOn();
  await until(() => find('inputWords'));
  // Swallows just one request; later calls reach the real method again. The client thus believes
  // that it has sent the text, but no answer comes.
  const request = vi.spyOn(GlobalRef, 'send2svr').mockReturnValueOnce(undefined);
  write('有人吗');
  await tap('btnSend');
  expect(find('inputWords')).toMatchObject({ text: '' });
  // Lets the time pass in which the client waits for its own message to appear. After that, the
  // text is back in the input.
  wait(5000);
  expect(find('inputWords')).toMatchObject({ text: '有人吗' });

  // Servers may censor messages.
  request.mockReturnValueOnce(undefined);
  await tap('btnSend');
  // The player's own message comes back with another text, and must still count as the one that
  // was sent.
  ann.world.run(() => say(ann, 7, { szChatMsg: '有**' }));
  await until(() => chat().includes('有**'));
  wait(5000);
  expect(find('inputWords')).toMatchObject({ text: '' });
  write('有人吗');

  await tap('btnSend');
  await until(() => chat().includes('有人吗'));
  wait(5000);
  expect(find('inputWords')).toMatchObject({ text: '' });

  // The platform's check answers after the text has returned.
  const check = vi.spyOn(PlatformInterface.getMe(), 'CheckForbidStr').mockReturnValueOnce();
  write('还在吗');
  await tap('btnSend');
  wait(5000);
  expect(find('inputWords')).toMatchObject({ text: '还在吗' });
  // Forgets the requests made so far, so that the assertion below sees only what the late result
  // causes.
  request.mockClear();
  // Runs the callback that the client passed as second argument. The text is already back in the
  // input, so sending it now could lead to the same message twice.
  check.mock.lastCall![1]!.run(false, '还在吗');
  expect(request).not.toHaveBeenCalled();

  // The server accepts it after the text has returned.
  ann.world.run(() => say(ann, 7, { szChatMsg: '还在吗' }));
  await until(() => (find('inputWords') as any).text === '');
  talk.TurnOff();
});

test('a draft for one player is never sent to another', async () => {
  const ann = await play({ level: 30 });
  const { s_ChatMgr: talk } = GlobalRef;
  // Opens the talk with a player and returns the input as it is shown then.
  const turnTo = async (name: string) => {
    const { id } = personNamed(ann.world, name)!;
    talk.OpenPm(id, name);
    await until(() => find('inputWords'));
    return find('inputWords');
  };
  await turnTo('s1.不败小石');
  write('别告诉炎姬');
  // The draft must disappear with each change of talk, be it to another player or to a channel,
  // and return only with the player it was meant for.
  expect(await turnTo('s1.齐天')).toMatchObject({ text: '' });
  talk.openWithType(7);
  expect(find('inputWords')).toMatchObject({ text: '' });
  expect(await turnTo('s1.不败小石')).toMatchObject({ text: '别告诉炎姬' });
  talk.TurnOff();
});

// Follows one acquaintance through several windows: details, a hero, the request, and the first
// private message.
test('a player can be viewed, befriended and written to', async () => {
  const ann = await play({ level: 30 });
  const stone = resident(ann);
  GlobalRef.s_SomeMgr.QueryTarDetail(stone.id);
  expect(await read('PK4')).toContain('不败小石');
  await tap('PK4/listCard/imgHead:1');
  expect(await read('PK5')).toContain('技能');
  await tap('PK5/btnClose');
  await tap('PK4/btnAdd');
  await until(() => said().includes('申请已发送'));
  // Moves the world's clock forward, so that the resident's answer to the request falls due
  // without real waiting.
  ann.world.switches.ahead += 10;
  // Skips the hours in which the resident is asleep.
  while (!isHere(stone)) ann.world.switches.ahead += 3600;
  await until(() => friendsOf(ann).includes(stone));
  // The details are requested again, because the button for private messages appears only once the
  // two are friends.
  GlobalRef.s_SomeMgr.QueryTarDetail(stone.id);
  await until(() => find('PK4/btnPriChat')?.visible);
  await tap('PK4/btnPriChat');
  await until(() => find('inputWords'));
  wait(400);
  write('茶凉了');
  await tap('btnSend');
  await until(() => chat().includes('茶凉了'));
  // A new name appears above the talk at once.
  ann.world.run(() => {
    // The new name reaches the open talk through showToFriends, so both calls belong together.
    rename(stone, '大石');
    showToFriends(stone);
  });
  await until(async () => (await read('listPMTargets')).includes('大石'));
  // resident() searches for this name, so it is put back.
  ann.world.run(() => rename(stone, '不败小石'));
  GlobalRef.s_ChatMgr.TurnOff();
});

test("others see a player's lord at every grade", async () => {
  const ann = await play({ level: 30 });
  const grades = GetLB('chaowu_base_cp').where({ relicID: STAG }).length;
  // Tries the first grade and the last. LordRow asks for the row after the current grade, and at
  // the last one it has to fall back to the current row.
  for (const gradelev of [1, grades]) {
    ann.world.run(() => {
      accompany(ann, STAG, []);
      // The lord has to be awake and of the wanted grade before the details are requested, as the
      // client shows what that answer contains.
      Object.assign(lordOf(ann, STAG)!, { task: AWAKE, gradelev });
    });
    GlobalRef.s_SomeMgr.QueryTarDetail(ann.id);
    await until(() => find('PK4/lordEquip/ctn'));
    // An empty skin would mean that no table row was found for the grade.
    expect(find('PK4/lordEquip/ctn')).toMatchObject({ skin: expect.stringContaining('lord_') });
    await tap('PK4/btnClose');
  }
});

test('private messages stay unread until opened, even after several logins', async () => {
  const ann = await play({ level: 30 });
  const stone = resident(ann);
  const sky = personNamed(ann.world, 's1.齐天')!;
  const letter = { btChatType: 1, szChatMsg: '在吗', dwDestOnlyId: ann.id, szTargetName: '' };
  for (const friend of [stone, sky]) {
    // Calls the server's handler in the name of each friend, as if that friend's client had sent
    // the message.
    ann.world.run(() => chatting.requests!['2.9']!(friend, letter as never));
  }
  const { s_ChatMgr: talk } = GlobalRef;
  await until(() => talk.pmUnread === 2);
  // The count must survive a new login, so it can't live in the client's memory alone.
  await comeBack();
  expect(talk.pmUnread).toBe(2);
  // Reading one conversation leaves the other unread.
  for (const [read, friend] of [stone, sky].entries()) {
    talk.OpenPm(friend.id);
    await until(() => chat().includes('在吗'));
    talk.TurnOff();
    await comeBack();
    // Two conversations with one message each: after the first is read 1 remains, after the second
    // 0.
    expect(talk.pmUnread).toBe(1 - read);
  }

  // While a player reads one, the chat button counts what others write.
  const marker = new Image();
  // Binds a marker of the test's own to the chat's red dot, so that its state can be read without
  // the city's button.
  RedDotBinder.DBind(marker, RedEm.RedEm_Chat);
  talk.OpenPm(stone.id);
  const writes = ({ id: dwSrcOnlyId }: Player) =>
    talk.showChatInfo({ ...letter, dwSrcOnlyId, dwDestOnlyId: ann.id } as stCretChat);
  // The talk with this friend is open, so the message counts as read at once. The one from the
  // other friend must light the marker until that talk is opened.
  writes(stone);
  expect(marker.visible).toBe(false);
  writes(sky);
  expect(marker.visible).toBe(true);
  talk.OpenPm(sky.id);
  expect(marker.visible).toBe(false);
  talk.TurnOff();
});

test('announcements from before the login are in the chat', async () => {
  const bob = await play({ level: 30 });
  // Announced before the next player logs in, so that player can't receive it as a live message.
  bob.world.run(() => announce(bob, BEST_OF_SEASON));
  await play({ level: 30 });
  await tap('btnAutoHuting');
  GlobalRef.s_ChatMgr.TurnOn();
  // Only the name of the first player is looked for, as it is part of the announcement.
  await until(() => chat().includes(role(bob).name));
  GlobalRef.s_ChatMgr.TurnOff();
});

test('attachments of a mail go into the bag, and read mails can be deleted', async () => {
  const ann = await play();
  const before = GlobalData.data.GetBag.GetItemCnt(207011);
  GlobalRef.s_MainMgr.TurnOn();
  // The button is grey while there is nothing to take, so this waits until the welcome letter has
  // arrived.
  await until(() => !find('youjian/btnGet')!.gray);
  await tap('欢迎来到仙城');
  await tap('youjian2/btnGet');
  // The welcome letter holds 5 of this item.
  await until(() => GlobalData.data.GetBag.GetItemCnt(207011) === before + 5);
  await seeGains();
  // With the only attachment taken, the button has to turn grey again.
  await until(() => find('youjian/btnGet')!.gray);
  await tap('youjian2/删除');
  await until(() => !textsOn(find('youjian')!).includes('欢迎来到仙城'));

  // Of these two letters only the old one is opened. The button that deletes read letters must
  // then leave the new one.
  for (const title of ['旧信', '新信']) ann.world.run(() => sendMail(ann, { title, text: '' }));
  await until(() => textsOn(find('youjian')!).includes('新信'));
  await tap('旧信');
  await tap('youjian2/btnClose');
  await tap('youjian/btnDel');
  await until(() => !textsOn(find('youjian')!).includes('旧信'));
  expect(textsOn(find('youjian')!)).toContain('新信');
});

test('many small attachments that are taken together are listed, a single one flies', async () => {
  const ann = await play({ level: 30 });
  const popup = LayGotEasy.getMe();
  const { s_MainMgr: mailbox } = GlobalRef;
  const before = countOf(ann, INGOTS);
  const takeAll = async (letters: number) => {
    ann.world.run(() => {
      // Empties the box first, so that the welcome letter's goods don't join those that are
      // counted.
      letterBox(ann).all = [];
      for (let i = 0; i < letters; i++)
        sendMail(ann, { title: `信${letters}`, text: '', goods: `${INGOTS}_30` });
    });
    mailbox.TurnOn();
    // The title contains the number of letters, so the second round can't mistake the first
    // round's letter for its own.
    await until(() => textsOn(find('youjian')!).includes(`信${letters}`));
    await tap('youjian/btnGet');
  };
  await takeAll(1);
  await until(() => countOf(ann, INGOTS) === before + 30);
  // Gives the popup time to appear, since its absence proves nothing right after the goods have
  // arrived.
  wait(1000);
  expect(popup.isOpen).toBe(false);
  await takeAll(10);
  // Ten letters with 30 each must be merged into one entry of 300.
  await until(() => popup.isOpen && popup.uiView!.listLay.array[0]?.dwCount === 300);
  popup.TurnOff();
});

test('the mailbox counts all waiting letters, however few of them are new, until they expire', async () => {
  let expired = '';
  // The first answer claims a single new mail, whatever the box holds. The second makes the letter
  // named in expired run out: it was sent 7 days ago less 2 seconds and is kept for 7 days, so 2
  // seconds remain.
  alter({
    '8.4': () => ({ newmails: 1 }),
    '8.2': ({ mails }) => ({
      mails: mails!.map((mail) =>
        mail?.szTitle === expired
          ? { ...mail, tSendTime: serverSeconds() + 2 - 7 * DAY, keepDay: 7 }
          : mail,
      ),
    }),
  });
  const ann = await play();
  for (const title of ['旧信', '新信']) ann.world.run(() => sendMail(ann, { title, text: '' }));
  const counted = () => GlobalRef.s_HDEntry.view!.labMail.text;
  // The welcome letter and the two sent here make 3, although the altered answer speaks of 1.
  await until(() => counted() === '3');
  await answered();
  // Set only after the full count was seen. The request below fetches the letters again, now with
  // the altered sending time.
  expired = '旧信';
  GlobalRef.s_MainMgr.send2svr('8.1', {});
  await until(() => counted() === '2');
});

test('once the mailbox was open, only letters with goods and new ones count', async () => {
  const ann = await play();
  // Sends a letter to the player; inside this test it hides the helper of the same name that fills
  // the chat's input.
  const write = (title: string) => ann.world.run(() => sendMail(ann, { title, text: '' }));
  const counted = () => GlobalRef.s_HDEntry.view!.labMail.text;
  write('旧信');
  await until(() => counted() === '2');
  GlobalRef.s_MainMgr.TurnOn();
  // The old letter has no goods and is no longer new, so only the welcome letter with its goods
  // still counts.
  await until(() => counted() === '1');
  GlobalRef.s_MainMgr.TurnOff();
  write('新信');
  // The letter with goods and the new one make 2, and a new login must give the same result.
  await until(() => counted() === '2');
  await comeBack();
  await until(() => counted() === '2');
});

test('the worn title may only be part of the looks', async () => {
  // Adds the title to the looks and suppresses the other answer, so the title can be known only
  // from the looks.
  alter({
    '2.15': ({ feature, ...looks }) => ({ ...looks, feature: { ...feature, TitleID: 101 } }),
    '13.2': () => undefined,
  });
  await play();
  expect(GlobalRef.s_TitleMgr.TitleUsed).toBe(101);
});

test('a new name is shown even if its answer is lost and not repeated', async () => {
  const ann = await play();
  // With no unacknowledged answers to offer, the server has nothing to repeat, and the lost answer
  // stays lost.
  vi.spyOn(ann.unackedAnswers, 'of').mockReturnValue([]);
  loseAnswers('2.55');
  GlobalRef.s_RoleCfgMgr.TurnOn();
  await tap('gerenxinxi/btnRename');
  await until(() => find('gaiming/textName'));
  (find('gaiming/textName') as any).text = '亮一点';
  await tap('gaiming/btnDone');
  // The client must learn the name in some other way than by the lost answer, and then close the
  // window as usual.
  await until(() => playerName(GlobalData.name) === '亮一点', 200);
  await until(() => !GlobalRef.s_RoleCfgMgr.isOpen);
});

test('a player who cancels while the platform checks the new name keeps the old one', async () => {
  const ann = await play();
  // Leaves the check open, so that the player can cancel before its result comes.
  const check = vi.spyOn(PlatformInterface.getMe(), 'CheckForbidStr').mockReturnValueOnce();
  GlobalRef.s_RoleCfgMgr.TurnOn();
  await tap('gerenxinxi/btnRename');
  await until(() => find('gaiming/textName'));
  (find('gaiming/textName') as any).text = '亮一点';
  await tap('gaiming/btnDone');
  await tap('gaiming/btnCancel');
  // The result arrives after the cancelling and must no longer lead to a request.
  check.mock.lastCall![1]!.run(false, '亮一点');
  // Waits until both sides agree; otherwise a wrongly sent name might arrive only after the
  // assertion.
  await upToDate();
  expect(role(ann).name).not.toBe('亮一点');
  GlobalRef.s_RoleCfgMgr.TurnOff();
});

test('a player can change name, title and portrait', async () => {
  const ann = await play({ heroes: '100105' });
  GlobalRef.s_TitleMgr.TurnOn();
  await tap('tabKind/交游');
  await tap('listTitle/btnWear');
  // Checks the server and the client, as either could lag behind the other.
  await until(() => wornTitle(ann) === 101 && GlobalRef.s_TitleMgr.TitleUsed === 101);
  GlobalRef.s_FeatureMgr.TurnOff();
  const { children: aboveHim } = GlobalRef.s_HDEntry.uiView!.selfModel;
  // Searches the children anew at each call, since the plaque comes and goes with the title.
  const inCity = () => aboveHim.find((one) => one instanceof TitlePlaque)?.dataSource;
  await until(() => inCity() === 101);
  GlobalRef.s_TitleMgr.TurnOn();
  await tap('tabKind/交游');
  await tap('listTitle/btnWear:1');
  await until(() => !wornTitle(ann));
  GlobalRef.s_FeatureMgr.TurnOff();
  await until(() => !inCity());

  GlobalRef.s_RoleCfgMgr.TurnOn();
  // These are the player's own heroes, which carry no owner id, so the request for details uses
  // the id of the login.
  await tap('gerenxinxi/listCard/imgHead:1');
  expect(await read('PK5')).toContain('技能');
  await tap('PK5/btnClose');
  await tap('gerenxinxi/btnChange');
  // Remembered in order to see a change, whichever portrait the tapped entry stands for.
  const worn = GlobalData.role.feature!.HeadId;
  await tap('changeappearance1/listHead/head:2');
  await tap('changeappearance1/btnChange');
  await until(() => GlobalData.role.feature!.HeadId !== worn);
  await tap('tabFeature/item1');
  await until(() => (find('changeappearance2/btnChange') as any)?.label === '使用中');
  GlobalRef.s_FeatureMgr.TurnOff();

  GlobalRef.s_RoleCfgMgr.TurnOn();
  await tap('btnRename');
  await until(() => find('textName'));
  (find('textName') as any).text = '新名字';
  await tap('gaiming/btnDone');
  await until(() => role(ann).name === '新名字');
  // The account stores the bare name, while the full one carries the server's prefix.
  expect(fullName(ann)).toBe('s1.新名字');
  await until(() => !GlobalRef.s_RoleCfgMgr.isOpen);
});

test('friendly fights start immediately, and can be replayed from the chat', async () => {
  const ann = await play({ level: 30 });
  // Reads the chat's data instead of the window, and hides the imported helper of the same name
  // within this test.
  const said = () => GlobalRef.s_ChatMgr.GetTypeMsg(991).map(({ szChatMsg }) => szChatMsg);
  for (const number of [0, 1]) {
    // Moves the clock on between the two fights, so that the second isn't asked for at the same
    // moment as the first.
    ann.world.switches.ahead += 5;
    GlobalRef.s_SomeMgr.QueryTarDetail(resident(ann).id);
    // A lost connection clears the chat.
    tapAt(await placeOf('PK4/btnCha'));
    await until(() => find('zhandou'));
    expect(said().filter((line) => line?.includes('不败小石'))).toHaveLength(number + 1);
    // The link ends with the number of the fight, 0 and then 1. The same number must find the
    // record in fightInfo, or the link would have nothing to replay.
    expect(said().join()).toContain(`100?${number}`);
    expect(GlobalRef.s_RoleViewMgr.fightInfo[number]).toBeDefined();
    // Ends the fight early. The next round needs the city to be open again.
    GlobalRef.s_HandleFight.CurFightLay!.CheckPlayEnd(true);
    await until(() => GlobalRef.s_FunEntry.isOpen);
  }
});

test('after a login, the city shows a red dot for gifts from friends that can be taken today', async () => {
  const ann = await play({ level: 30 });
  const dot = GlobalRef.s_HDEntry.uiView!.imgTipFriend;
  expect(dot.visible).toBe(false);
  // The gift is put directly into the friend's circle on the server, so the client learns of it
  // only by logging in again.
  ann.world.run(() => circle(ann).gifts.push(resident(ann).id));
  await comeBack();
  await until(() => dot.visible);
  // The gift is still there, but the day's allowance is used up. The dot has to go out once the
  // client has asked for its friends again.
  ann.world.run(() => Object.assign(circle(ann), { taken: 30 }));
  GlobalRef.send2svr('10.1', { btType: 0 });
  await until(() => !dot.visible);
});

test('friends can be searched, given points and removed', async () => {
  const ann = await play({ level: 30 });
  const stone = resident(ann);
  await tap('btnFriend');
  // As long as there are no friends to give to, this button leads to the recommendations.
  await tap('btnSendAllGift');
  await tap('btnAddAllRec');
  await until(() => said().includes('申请'));
  await tap('btnSendAllGift');
  await until(() => find('inputName'));
  const found = () => (find('listRecFriends') as any).array.length;
  (find('inputName') as any).text = '查无此人';
  tapAt(await placeOf('btnAdd'));
  // A search for an unknown name must empty the list rather than leave the recommendations in it.
  await until(() => !found());
  LayAddFriend.getMe().TurnOff();
  await tap('btnSendAllGift');
  await until(() => found() > 1);
  // The player's own id is found too, but the button then only says so and offers no request.
  (find('inputName') as any).text = `${ann.id}`;
  tapAt(await placeOf('btnAdd'));
  await until(() => textsOn(find('haoyou5/btnOper')!).join() === '我自己');
  (find('inputName') as any).text = '不败小石';
  // After a lost connection the window would open without what it has found.
  tapAt(await placeOf('btnAdd'));
  await until(() => textsOn(find('haoyou5/btnOper')!).join() === '加好友');
  await tap('haoyou5/btnOper');
  ann.world.switches.ahead += 10;
  while (!isHere(stone)) ann.world.switches.ahead += 3600;
  await until(() => GlobalRef.s_FriendMgr.IsRelationType(fullName(stone)));
  GlobalRef.s_FriendMgr.TurnOn();
  // Now that there is a friend, the same button gives the points.
  await tap('btnSendAllGift');
  await until(() => GlobalRef.s_FriendMgr.hasGivenTo(fullName(stone)));
  // A friendly fight leads back to the list.
  GlobalRef.s_FriendMgr.send2svr('29.21', { taronlyid: stone.id });
  await until(() => GlobalRef.s_FriendlyField.isOpen);
  GlobalRef.s_FriendlyField.CheckPlayEnd();
  await until(() => GlobalRef.s_FriendMgr.isOpen);
  // Which friend comes first in the list isn't fixed, so the test only asks that one of these is
  // gone.
  const before = friendsOf(ann);
  await tap('btnDelFriend');
  await tap('listFriends/btnOper');
  await tap('btnConfirm');
  await until(() => before.some((one) => !friendsOf(ann).includes(one)));
});

test("gift codes work: those for everybody and the player's own", async () => {
  const ann = await play();
  const window = MgrActiviteCode.getMe();
  const held = () => GlobalData.data.GetBag.GetItemCnt(207011);
  // One code is the same for all, the other is derived from the player's id. Each gives a
  // different item, so the second can't pass thanks to the first.
  for (const [code, id] of [
    ['XIANCHENG', 207012],
    [ownCode(ann.id), 207011],
  ] as const) {
    // Taken anew for each code, just before it is entered.
    const before = GlobalData.data.GetBag.GetItemCnt(id);
    window.TurnOn();
    await until(() => window.isOpen);
    window.uiView!.txtInput.text = code;
    await tap('btnGetRwd');
    await until(() => GlobalData.data.GetBag.GetItemCnt(id) > before);
    await seeGains();
  }
  expect(held()).toBeGreaterThan(0);
});

test('friend requests and gifts from others arrive', async () => {
  const ann = await play({ level: 30 });
  const stone = resident(ann);
  const { requests } = befriending;
  const list = GlobalRef.s_FriendMgr;
  // Switches the page directly: 0 holds the friends, 1 their gifts and 3 the requests.
  const show = (page: number) => {
    list.uiView!.tabFriendFunc.selectedIndex = page;
  };
  // The request is made on the server in the resident's name, so the player only has to accept it.
  ann.world.run(() => requests!['10.3']!(stone, { btType: 0, szName: fullName(ann) } as never));
  await tap('btnFriend');
  await until(() => list.isOpen);
  show(3);
  await tap('btnAgree');
  await until(() => friendsOf(ann).includes(stone));
  show(0);
  await tap('listFriends/person');
  expect(await read('PK4')).toContain('不败小石');
  await tap('PK4/btnClose');
  // The gift is sent only after the two have become friends.
  ann.world.run(() => requests!['10.4']!(stone, { sznames: [fullName(ann)] }));
  show(1);
  const points = () => GlobalData.data.GetBag.GetItemCnt(POINTS);
  const before = points();
  // The button stays disabled until the gift has reached the client, and an earlier tap would do
  // nothing.
  await until(() => !list.uiView!.btnGetAllGift.disabled);
  await tap('btnGetAllGift');
  await until(() => points() > before);
  list.TurnOff();
});

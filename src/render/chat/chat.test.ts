/*
 * Checks how chat messages become text and markup, and how `ChatLines` sorts them into
 * conversations and counts the unread ones. The tests work on plain objects without a running
 * game. `line` builds a message from player 5 in channel 7, and each test overrides the fields it
 * needs.
 */
import { expect, test } from 'vitest';
import { ChatDefine } from '#enmu/chat';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { ChatLines } from './ChatLines';
import { newest } from './ChatListBox';
import { type ChatLine, markupOf, plainText } from './chatText';

const line = (szChatMsg: string, more: ChatLine = {}): ChatLine => ({
  btChatType: 7,
  dwSrcOnlyId: 5,
  szChatMsg,
  ...more,
});

test("only the game's own links are rendered as markup", () => {
  const written = "&#60;a href='13'&#62;x<img src='a.png'></img>{i:ui/a.png}";
  // The message hides one bracket as `&#60;`. `markupOf` first unescapes the text and then makes
  // all of it literal, so neither form may leave a bracket or brace behind.
  expect(markupOf(line(written))).not.toMatch(/[<>{]/);
  expect(plainText(line(written))).toBe("<a href='13'>x<img src='a.png'></img>{i:ui/a.png}");
  // The id is a string because it exceeds 2^53 and would lose digits as a number. It must reach
  // the link unchanged.
  const shared = line('<b>', { chatspecialtype: 1, i64parm1: '99007199254740993', i32parm1: 16 });
  expect(markupOf(shared)).toMatch(/^&#60;b&#62;<a href='101\?99007199254740993_16'>/);
  const call = line('x', { btChatType: 5, chatspecialtype: 3 });
  expect(markupOf(call)).toMatch(/<a href='198\?5'>/);
  // Type 13 isn't a player channel, so this goes through `systemText`, which keeps coloured spans
  // and escapes other tags.
  const system = { btChatType: 13, szChatMsg: "<span style='color:#ff0000'>A</span><img src='x'>" };
  const markup = markupOf(system);
  expect([
    markup.includes("<span style='color:#ff0000'>A</span>"),
    markup.includes('<img'),
  ]).toEqual([true, false]);
});

test('the short list skips messages with markup', () => {
  const at = (dwSendTime: number, text = `${dwSendTime}`) => line(text, { dwSendTime });
  expect(newest([at(1), at(2, '<span>'), at(3)], 3)).toEqual([at(1), at(3)]);
  // The times are out of order: the three latest are wanted, sorted from old to new.
  const lines = [at(5), at(1), at(4), at(2), at(3)];
  expect(newest(lines, 3)).toEqual([at(3), at(4), at(5)]);
});

test("a frequent writer doesn't push out other conversations", () => {
  const lines = new ChatLines([]);
  const write = (dwSrcOnlyId: number) =>
    lines.add(line('在吗', { btChatType: 1, dwSrcOnlyId }), false);
  // Friend 6 writes once, then friend 5 writes 101 times. Only the oldest message of 5 may go,
  // which shows that the limit of 100 applies to each conversation.
  for (const friend of [6, ...Array(101).fill(5)]) write(friend);
  expect(lines.partners.map((one) => lines.with(one).length)).toEqual([100, 1]);
});

test('a private talk bears the newest name of the other player', () => {
  const lines = new ChatLines([]);
  const write = (szName: string) =>
    lines.add(line('在吗', { btChatType: 1, dwSrcOnlyId: 5, szName }), false);
  for (const name of ['s1.Ann', 's1.Anna']) write(name);
  expect(lines.partners.map(({ szName }) => szName)).toEqual(['s1.Anna']);
  expect(lines.talkTo(5).szName).toBe('s1.Anna');
});

test('a private message that was answered is no longer unread', () => {
  // Makes the player number 1, so that messages from 1 count as the player's own.
  LoginDefine.s_LoginOnlyID = 1;
  const lines = new ChatLines([ChatDefine.ChatDefine_SiLiao]);
  const write = (dwSrcOnlyId: number, dwDestOnlyId: number) =>
    lines.add(line('在吗', { btChatType: 1, dwSrcOnlyId, dwDestOnlyId }), false);
  for (const friend of [5, 6]) write(friend, 1);
  // The answer to 5 clears that conversation alone; the message from 6 stays unread.
  write(1, 5);
  expect([lines.allUnread, lines.partnerOf(5)!.unread, lines.partnerOf(6)!.unread]).toEqual([
    1, 0, 1,
  ]);

  // The list of conversations was opened before the next message came.
  lines.read(ChatDefine.ChatDefine_SiLiao);
  // This message comes after the whole channel was read, so it counts again. Reading the talk with
  // 6 must leave it unread.
  write(5, 1);
  lines.readTalk(lines.partnerOf(6)!);
  expect(lines.allUnread).toBe(1);
});

test("championship comments aren't listed", () => {
  const lines = new ChatLines([]);
  for (const btChatType of [7, 20, 21]) lines.add({ btChatType, szChatMsg: '加油' }, false);
  expect(lines.in(ChatDefine.ChatDefine_AllMsg)).toHaveLength(1);
});

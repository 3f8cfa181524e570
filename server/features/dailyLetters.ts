/** In his first two weeks a newcomer gets a letter with orders for summons on each day on which he comes. */

import { type Feature, ofPlayer, type Player } from '../feature';
import { sendMail } from '../player/mail';

const ORDER = 207012;

/** How many lie in each letter, and who writes what: heroes are needed most at first. */
const LETTERS: readonly (readonly [orders: number, title: string, text: string])[] = [
  [6, '今天的召唤令', '城里还有名灯没人喊。\n召唤令放在信里了，\n喊累了就喝口茶。'],
  [5, '云川来信', '我数过了，还有好多灯没亮。\n召唤令给你，\n我在后面给你加油。'],
  [5, '招财来信', '客官，这些召唤令不要钱。\n别告诉别人，\n我怕他们也来。'],
  [4, '牛烈来信', '炉子边捡到几张召唤令。\n边角有点焦，\n喊得出名字就行。'],
  [4, '药婆来信', '喊人费嗓子。\n召唤令放在信里了，\n喊哑了来找我，先张嘴。'],
  [3, '夏荷来信', '渡口来了几位生客，\n都在等人喊名字。\n召唤令拿好，船票免了。'],
  [3, '龟相来信', '这几张召唤令，\n三天前就寄出了。\n送信的是我。'],
  [10, '赤狐来信', '这几张召唤令不收钱。\n真的不收。\n别这样看我。'],
  [10, '猪刚来信', '新出笼的召唤令，还热着。\n我只尝了一张。'],
  [10, '秋菊来信', '新糊的灯还空着，\n等你喊个名字写上去。\n名字别太长，我字大。'],
  [10, '玄机来信', '星象说，今天宜喊人。\n昨天也这么说。\n明天我再看看。'],
  [10, '进宝来信', '喵。\n（意思是：召唤令在信里，\n别压着萝卜。）'],
  [10, '春兰来信', '账上多出几张召唤令，\n都算你的。\n茶钱另记。'],
  [10, '幽冥来信', '召唤令就剩这几张了。\n往后的灯，慢慢喊。\n不急，我等过更久的。'],
];

const letters = ofPlayer('dailyLetters', { isNewcomer: false, sent: 0 });

function sendNext(player: Player) {
  const state = letters(player);
  const letter = state.isNewcomer && LETTERS[state.sent];
  if (!letter) return;
  state.sent++;
  const [orders, title, text] = letter;
  sendMail(player, { title, text, goods: [[ORDER, orders]] });
}

export const feature: Feature = {
  newPlayer(player) {
    letters(player).isNewcomer = true;
  },
  newDay: sendNext,
};

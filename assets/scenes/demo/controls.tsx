/** The controls by which a player chooses, types and reads off. */

import { Divider, GoldButton, ItemCell, JadeButton, Text, Tick, Well } from '#pieces';

/**
 * The heading and its line are placed within the box, so moving a section takes one y: at 150 the
 * line falls at 178. The controls below are not inside the box and have to be moved separately.
 */
const Section = ({ y, text }: { y: number; text: string }) => (
  <box y={y}>
    <Text x={45} text={text} fontSize={22} color="#a07c48" bold />
    <Divider x={45} y={28} width={660} />
  </box>
);

/**
 * Tabs and pages are both made from this array, so their numbers always agree. A fourth entry
 * would add a tab at x 450 and a page of two cells.
 */
const PAGES = ['背包', '装备', '晶核'];

/**
 * Tab, radioGroup and viewStack find their children by the names item0, item1 and so on, and stop
 * at the first that is absent, so the numbers must start at 0 and have no gap. The pages hold 5, 4
 * and 3 cells, which makes a change of page visible. Each input is drawn over its own Well, which
 * has to come first, and is 15 narrower on either side: 45 + 15 = 60 and 320 - 30 = 290. The name
 * takes seven characters at most, the amount nothing but digits. The images in the hBox need
 * mouseEnabled, since an image takes no taps by itself; when one is removed, the box closes the
 * gap.
 */
export default (
  <view width={750} height={1110}>
    <Section y={0} text="Button" />
    <GoldButton var="btnGold" label="升级" x={45} y={50} width={205} />
    <JadeButton var="btnJade" label="置灰" x={272} y={50} width={205} />
    <GoldButton var="btnOff" label="已领取" x={500} y={50} width={205} disabled />

    <Section y={150} text="CheckBox · RadioGroup" />
    <Tick var="checkTips" label="今日不再提示" x={45} y={198} />
    <radioGroup var="radioSpeed" x={330} y={198}>
      {['一倍', '两倍', '三倍'].map((label, at) => (
        <radio
          name={`item${at}`}
          x={at * 130}
          label={label}
          skin="ui/baseImg/radio.png"
          labelSize={22}
          labelColors="#5c3b38"
        />
      ))}
    </radioGroup>

    <Section y={262} text="HSlider · ProgressBar" />
    <hSlider
      var="sliderCount"
      x={45}
      y={308}
      width={480}
      height={50}
      skin="ui/baseImg/bar.png"
      knobSkin="ui/baseImg/knob.png"
      showLabel
      value={40}
    />
    <Text var="labCount" x={550} y={316} fontSize={28} bold />
    <progressBar var="proExp" x={45} y={374} width={660} skin="ui/baseImg/bar_green.png" />

    <Section y={424} text="TextInput · TextArea" />
    <Well x={45} y={470} width={320} height={56} />
    <textInput
      var="inputName"
      x={60}
      y={470}
      width={290}
      height={56}
      fontSize={24}
      color="#5c3b38"
      prompt="请输入名字"
      promptColor="#8a6a4a"
      maxChars={7}
    />
    <Well x={385} y={470} width={320} height={56} />
    <textInput
      var="inputAmount"
      x={400}
      y={470}
      width={290}
      height={56}
      fontSize={24}
      color="#5c3b38"
      prompt="只能输入数字"
      promptColor="#8a6a4a"
      restrict="0-9"
    />
    <Well x={45} y={540} width={660} height={104} />
    <textArea
      var="inputNotice"
      x={60}
      y={552}
      width={630}
      height={84}
      fontSize={24}
      color="#5c3b38"
      prompt="军团公告"
      promptColor="#8a6a4a"
    />

    <Section y={664} text="Tab · ViewStack" />
    <tab var="tabBag" x={45} y={708}>
      {PAGES.map((label, at) => (
        <button
          name={`item${at}`}
          x={at * 150}
          width={140}
          height={56}
          skin="ui/baseImg/btn_jade.png"
          label={label}
          labelSize={24}
          labelColors="#fff5e3,#ffffff,#ffe59e"
          labelPadding="0,0,6,0"
        />
      ))}
    </tab>
    <viewStack var="stackBag" x={45} y={776}>
      {PAGES.map((_, at) => (
        <hBox name={`item${at}`} space={10}>
          {Array.from({ length: 5 - at }, () => (
            <ItemCell size={96} />
          ))}
        </hBox>
      ))}
    </viewStack>

    <Section y={892} text="HBox" />
    <hBox var="boxGoods" x={45} y={938} space={12}>
      {[2, 3, 4, 5, 6].map((quality) => (
        <image skin={`ui/baseImg/icon${quality}.png`} width={96} height={96} mouseEnabled />
      ))}
    </hBox>
    <Text x={45} y={1046} text="点一个格子，其余的会靠拢" fontSize={22} />
  </view>
);

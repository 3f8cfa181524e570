/** What moves or answers a long press: figures, effects, typed texts, rows that fold. */

import { GoldButton, JadeButton, PaleText, Text } from '#pieces';
import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';

/**
 * Puts the shared path before a class's own name: 'EffBox' becomes
 * 'render.runtime.runtime.EffBox'.
 */
const runtime = (name: string) => `render.runtime.runtime.${name}`;

/**
 * A tag of its own for this runtime, so that StateTab can hand it the props of a plain button.
 */
const RTButton = tagFor('render.runtime.runtime.RTButton', 'button');

/**
 * The caller's props are spread last and so win over the defaults: a width given to a StateTab
 * replaces the 150, while whatever is left out keeps the look set here.
 */
const StateTab = (props: Elements['button']) => (
  <RTButton
    skinNormal="ui/baseImg/yeqian2.png"
    skinSelect="ui/baseImg/yeqian.png"
    width={150}
    height={58}
    labelSize={26}
    labelColors="#fff5e3,#fff5e3,#5c3b38"
    {...props}
  />
);

/**
 * The tabs are named item0 to item3 in the order of their labels. Each is 150 wide and they start
 * 166 apart, at 0, 166, 332 and 498, which leaves gaps of 16 and ends the row at 648. boxEffect
 * stands at 165, the middle of its square of 330, and is halved in scale there. The two buttons
 * for the count are placed within a box at 36, so 140 and 480 mean 176 and 516 on the view, on
 * either side of labCount, which reaches from 250 to 500.
 */
export default (
  <view width={750} height={1110}>
    <image skin="ui/baseImg/dark.png" x={36} y={0} width={330} height={330} />
    <box var="boxRole" x={200} y={290} />
    <box x={384} y={0} width={330} height={330}>
      <image skin="ui/baseImg/dark.png" width={330} height={330} />
      <box var="boxEffect" x={165} y={165} scaleX={0.5} scaleY={0.5}>
        <script runtime={runtime('EffBox')} _effID="11013" _effMotion="loop|show" />
      </box>
    </box>
    <tab var="tabMotion" x={36} y={346}>
      {['待机', '攻击', '大招', '受击'].map((label, at) => (
        <StateTab name={`item${at}`} label={label} x={at * 166} />
      ))}
    </tab>

    <image skin="ui/baseImg/row.png" x={36} y={424} width={678} height={150} />
    <html var="htmlTyped" x={60} y={440} width={630} fontSize={24}>
      <script runtime={runtime('TickHtml')} />
    </html>
    <JadeButton var="btnWrite" label="再写一遍" x={490} y={486} />

    <PaleText var="labCount" x={250} y={610} width={250} fontSize={40} align="center" text="0" />
    <box x={36} y={596}>
      <scaleButton
        runtime="customUI.MDownBtn"
        var="btnLess"
        skin="ui/baseImg/btn_sub.png"
        x={140}
        y={10}
      />
      <scaleButton
        runtime="customUI.MDownBtn"
        var="btnMore"
        skin="ui/baseImg/btn_add.png"
        x={480}
        y={10}
      />
    </box>
    <Text x={36} y={676} width={678} align="center" fontSize={22} text="按住不放，数字会一直变" />

    <box var="gridIcons" runtime={runtime('GridBox')} x={36} y={720} />
    <box x={494} y={830}>
      <GoldButton var="btnFold" label="收起" y={72} />
    </box>

    <image skin="ui/baseImg/dark.png" x={36} y={990} width={678} height={110} />
    <list var="listGains" x={60} y={1006} width={630} height={90}>
      <box runtime={runtime('RTDisColBox')} width={630} height={40}>
        <html name="desc" width={280} wordWrap={false} />
        <list name="attrs" width={360} height={34} repeatY={1}>
          <box width={100} height={30}>
            <PaleText name="labName" />
            <PaleText name="labAttr" x={52} />
          </box>
        </list>
      </box>
    </list>
  </view>
);

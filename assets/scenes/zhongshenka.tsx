/** The card for life: what it brings at once, and on every day. */

import { Bubble, GoldButton, Page, PaleText, Ribbon, Row, Scene, Text, Thing } from '#pieces';

const Gifts = ({ title, list, y }: { title: string; list: string; y: number }) => (
  <box x={24} y={y} width={702} height={190}>
    <Row width={702} height={190} />
    <Ribbon text={title} isRed y={0} fontSize={28} />
    <list var={list} centerX={0} y={56} height={108} repeatY={1} spaceX={14}>
      <Thing size={108} />
    </list>
  </box>
);

export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/welfare_life.jpg" edge={560} title="终身卡">
        <PaleText text="买一次，领一辈子" x={36} y={204} fontSize={26} />
        <Bubble tail="right" x={36} y={290} width={270} text="急什么，还有一辈子。" />
      </Scene>
    }
  >
    <Gifts title="激活立得" list="listRwd" y={606} />
    <Gifts title="每天领取" list="listRwd1" y={836} />
    <Text var="labDay" y={1048} width={750} align="center" fontSize={26} />
    <GoldButton var="btnGet" centerX={0} y={1100} width={400} height={86} />
  </Page>
);

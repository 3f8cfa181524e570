/** The card for life: what it brings at once, and on every day. */

import { Bubble, GoldButton, Page, PaleText, Ribbon, Row, Scene, Text, Thing } from '#pieces';

/**
 * `list` is the name of the view's field, so it must differ between the two boxes. The list has no
 * width and is centred, so its place follows from how many things it holds; two take 262 of the
 * 342 pixels.
 */
const Gifts = ({ title, list, x }: { title: string; list: string; x: number }) => (
  <box x={x} y={620} width={342} height={250}>
    <Row width={342} height={250} />
    <Ribbon text={title} isRed y={0} fontSize={28} />
    <list var={list} centerX={0} y={82} height={124} repeatY={1} spaceX={14}>
      <Thing size={124} />
    </list>
  </box>
);

/**
 * The boxes at 24 and 384 leave 24 at both sides and 18 between them.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene
        skin="ui/bgs/welfare_life.jpg"
        edge={560}
        shares
        title="终身卡"
        hung={<PaleText text="买一次，领一辈子" x={36} y={204} fontSize={26} />}
      >
        <Bubble tail="right" x={36} y={290} width={270} text="急什么，还有一辈子。" />
      </Scene>
    }
  >
    <Gifts title="激活立得" list="listRwd" x={24} />
    <Gifts title="每天领取" list="listRwd1" x={384} />
    <Text var="labDay" y={910} width={750} align="center" fontSize={26} />
    <GoldButton var="btnGet" centerX={0} y={962} width={440} height={96} />
  </Page>
);

/** Asks whether they shall leave, and shows what comes back. */

import { GoldButton, Heading, HeroHead, JadeButton, NamedItem, Window } from '#pieces';

/**
 * Previews a sacrifice: heads of those who leave on top, then the things returned, a line of text
 * and two buttons. The lower box hangs from the bottom, so it moves down by itself when the window
 * grows, and the list above gets the room. At a height of 640 it begins at 196, 30 below the end
 * of the first row (74 + 92 = 166).
 */
const WIDTH = 690;

/** The window grows by a row for every six who leave. */
export default (
  <view width={WIDTH} height={640} centerX={0} centerY={0}>
    <Window width={WIDTH} title="献祭预览">
      <list
        var="listHeroes"
        x={30}
        y={74}
        width={630}
        height={92}
        repeatX={6}
        spaceX={15}
        spaceY={12}
      >
        <HeroHead />
      </list>
      <box width={WIDTH} height={444} bottom={0}>
        <Heading text="返还" x={30} width={630} />
        <list var="listItems" centerX={0} y={58} width={630} height={160} spaceX={24} repeatY={1}>
          <NamedItem />
        </list>
        <html
          var="labDesc"
          x={30}
          y={256}
          width={630}
          fontSize={26}
          color="#5c3b38"
          align="center"
        />
        <JadeButton var="btnCancel" label="再想想" x={50} bottom={34} width={250} height={76} />
        <GoldButton var="btnDone" label="献祭" x={340} bottom={30} width={290} height={82} />
      </box>
    </Window>
  </view>
);

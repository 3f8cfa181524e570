/** Heroes in every cell that shows them, with their skills. */

import { BigStars, HeroCard, HeroCell, PaleText, SkillCell, Stars, Text } from '#pieces';

/**
 * Cells of 124 with gaps of 12 go five to a row: 5 * 124 + 4 * 12 = 668 of the 680. Where a bar is
 * added below the picture, the cell is made taller to hold it: the one at 130 ends at 144 of 148,
 * the one at 132 ends at 156 of 160. The bars have different names, progHP and prog, so code for
 * one list doesn't fit the other. In listUp the number follows the bar so as to be drawn upon it.
 */
export default (
  <view width={750} height={1110}>
    <Text var="labCount" x={45} fontSize={22} />
    <list var="listHero" x={35} y={40} width={680} height={440} spaceX={10} spaceY={12}>
      <HeroCard />
    </list>

    <list var="listMarked" x={35} y={506} width={680} height={130} repeatY={1} spaceX={12}>
      <HeroCell />
    </list>

    <list var="listFormat" x={35} y={656} width={680} height={160} repeatY={1} spaceX={12}>
      <HeroCell runtime="render.runtime.runtime.CardGridFormat" height={148}>
        <progressBar
          name="progHP"
          skin="ui/baseImg/bar_green.png"
          y={130}
          width={124}
          height={14}
        />
      </HeroCell>
    </list>

    <list var="listUp" x={35} y={830} width={400} height={190} repeatY={1} spaceX={12}>
      <HeroCell runtime="render.runtime.runtime.CardUpGrid" height={160}>
        <image name="job" x={84} width={32} height={32} />
        <progressBar name="prog" skin="ui/baseImg/bar.png" y={132} width={124} height={24} />
        <PaleText
          name="num"
          y={132}
          width={124}
          height={22}
          align="center"
          valign="middle"
          fontSize={22}
        />
      </HeroCell>
    </list>

    <list
      var="listSkill"
      x={450}
      y={830}
      width={265}
      height={300}
      repeatX={2}
      spaceX={26}
      spaceY={6}
    >
      <SkillCell isNamed />
    </list>
    <BigStars var="starBig" x={45} y={1010} />
    <Stars var="starSmall" x={45} y={1064} />
  </view>
);

/**
 * The library of unique skills: what all heroes gain stands in its book, the skills lie below it.
 */

import {
  BAR,
  Dot,
  EdgeTabs,
  JadeButton,
  Knots,
  LevelSeal,
  Low,
  MoreBelow,
  Page,
  Scene,
  SkillFlag,
  SpreadingList,
  Text,
} from '#pieces';

/**
 * Both the bottom of the scene and the top of boxJueJi, so the skills begin where the picture
 * ends.
 */
const EDGE = 480;
/**
 * The column of the left page, with its middle at 116 + 120 = 236; btnJiaChen has to be centred by
 * hand on the same line, 161 + 75. It is spread last in each Text, so its values win over earlier
 * ones. The const assertion keeps 'center' a literal type instead of a plain string.
 */
const LEFT = { x: 116, width: 240, align: 'center' } as const;

/**
 * What stands once on the page carries a var; what is repeated in a list cell carries a name,
 * since each cell has its own copy. Five skills take 5 * 138 + 4 * 4 = 706 of the 710 in a row, so
 * a wider cell or gap needs fewer columns. The skill box is held between EDGE and BAR and the list
 * by its top and bottom, so a taller screen shows more rows. Five attributes fit at 5 * 38 + 4 =
 * 194 of 200.
 */
export default (
  <Page
    scene={
      <Scene skin="ui/bgs/skillBook.jpg" edge={EDGE} sinks>
        <Text text="绝学总等级" y={172} fontSize={25} color="#7a5140" bold {...LEFT} />
        <Text var="totalCount" y={198} fontSize={66} color="#b81f34" bold {...LEFT} />
        <Text var="labNext" y={280} fontSize={22} color="#7a5140" {...LEFT} />
        <JadeButton var="btnJiaChen" label="加成" x={161} y={314} width={150} height={72} />
        <list var="listAttrs" x={400} y={178} width={236} height={200} repeatX={1} spaceY={1}>
          <box width={236} height={38}>
            <Text name="name" height={38} valign="middle" fontSize={24} />
            <Text
              name="value"
              width={232}
              height={38}
              align="right"
              valign="middle"
              fontSize={26}
              color="#4e2a26"
              bold
            />
          </box>
        </list>
        <EdgeTabs
          var="tabSkill"
          tabs={[{ text: '全部' }, { text: '攻击' }, { text: '防御' }, { text: '辅助' }]}
        />
      </Scene>
    }
    pages={{ var: 'tabTuShu', items: [{ text: '绝学', sign: 'uniqueSkills', dot: 'tipJueJi' }] }}
    tools={[{ var: 'btnLearn', text: '学习', sign: 'learn' }]}
  >
    <Low>
      <box var="boxJueJi" top={EDGE} bottom={BAR} width={750} mouseThrough>
        <SpreadingList
          var="listSkill"
          x={20}
          top={16}
          bottom={24}
          width={710}
          repeatX={5}
          spaceX={4}
          spaceY={14}
          vScrollBarSkin=""
        >
          <box runtime="customUI.PressBox" width={138} height={194}>
            <image name="icon" x={15} y={18} width={108} height={108} />
            <SkillFlag name="rare" text="稀有" x={7} y={8} />
            <LevelSeal x={83} y={86} />
            <Text name="name" y={132} width={138} align="center" fontSize={24} bold />
            <Knots x={14} y={166} />
            <Dot name="tip" x={108} y={6} />
          </box>
        </SpreadingList>
        <MoreBelow bottom={4} />
      </box>
    </Low>
  </Page>
);

/** Where one of several words is chosen: tabs on the paper's edge, and a switch in windows. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import { Dot } from './entries';

const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');
const PressBox = tagFor('customUI.PressBox', 'box');

type TabsProps = Omit<Parameters<typeof RTNav>[0], 'children' | 'width' | 'height'>;

export interface TabWord {
  text: string;
  /** Field of the view for the dot. */
  dot?: string;
  /** What the tab is called in a bar with `checkWithTag`. */
  tag?: string;
}

const WIDTH = 702;
const GAP = 8;
const HEIGHT = 54;
/** How much higher the chosen one stands. */
const RISE = 6;

interface EdgeTabsProps extends TabsProps {
  tabs: TabWord[];
  /** Where the paper begins, for tabs that do not lie in a scene; there they find its edge. */
  edge?: number;
  width?: number;
}

/** Tabs on the upper edge of the paper; the chosen one is paper too. */
export const EdgeTabs = ({ tabs, edge, width: all = WIDTH, ...props }: EdgeTabsProps) => {
  const width = (all - GAP * (tabs.length - 1)) / tabs.length;
  const fontSize = tabs.length > 5 ? 24 : 26;
  return (
    <RTNav x={24} width={all} height={HEIGHT} {...atEdge(edge)} {...props}>
      {tabs.map(({ text, dot, tag }, at) => (
        <PressBox name={`item${at}`} tag={tag} x={at * (width + GAP)} width={width} height={HEIGHT}>
          <EdgeTab mark="select" text={text} fontSize={fontSize} />
          {!!dot && <Dot var={dot} x={width - 18} y={-10} />}
        </PressBox>
      ))}
    </RTNav>
  );
};

const atEdge = (edge?: number) => (edge === undefined ? { bottom: 0 } : { y: edge - HEIGHT });

const whole = { left: 0, right: 0, height: HEIGHT };
const risen = { left: 0, right: 0, height: HEIGHT + RISE + 4 };

/** `mark` is the name of what only the chosen one shows. */
const EdgeTab = ({ mark, ...word }: Elements['label'] & { mark: string }) => (
  <>
    <image skin="ui/baseImg/yeqian2.png" {...whole} />
    <Word color="#e8dff0" {...whole} {...word} />
    <box name={mark} y={-RISE} {...risen} visible={false}>
      <image skin="ui/baseImg/yeqian.png" {...risen} />
      <Word color="#8a1f2c" {...whole} {...word} />
      <image skin="ui/baseImg/stroke.png" centerX={0} y={HEIGHT - 8} width={40} />
    </box>
  </>
);

/** Edge tabs of which only the tables know which there are. `showTabs` fills them. */
export const ListedTabs = ({
  edge,
  fontSize = 26,
  ...props
}: Elements['list'] & { edge?: number; fontSize?: number }) => (
  <list x={24} width={WIDTH} height={HEIGHT} repeatY={1} spaceX={GAP} {...atEdge(edge)} {...props}>
    <box runtime="render.runtime.activity.RTAcTab" width={WIDTH} height={HEIGHT}>
      <EdgeTab mark="selectBox" name="word" fontSize={fontSize} />
      <Dot name="dot" right={-6} y={-10} />
    </box>
  </list>
);

interface PaperTabsProps extends TabsProps {
  tabs: TabWord[];
  width?: number;
}

/** Tabs that lie on the paper, pale until they are chosen. */
export const PaperTabs = ({ tabs, width = WIDTH, ...props }: PaperTabsProps) => {
  const each = (width - GAP * (tabs.length - 1)) / tabs.length;
  return (
    <RTNav width={width} height={HEIGHT} space={GAP} {...props}>
      {tabs.map(({ text, dot, tag }, at) => (
        <PressBox name={`item${at}`} tag={tag} x={at * (each + GAP)} width={each} height={HEIGHT}>
          <image skin="ui/baseImg/row_pale.png" width={each} height={HEIGHT} />
          <Word text={text} color="#7a5140" width={each} height={HEIGHT} />
          <box name="select" width={each} height={HEIGHT} visible={false}>
            <image skin="ui/baseImg/row_light.png" width={each} height={HEIGHT} />
            <Word text={text} color="#8a1f2c" width={each} height={HEIGHT} />
          </box>
          {!!dot && <Dot var={dot} x={each - 18} y={-10} />}
        </PressBox>
      ))}
    </RTNav>
  );
};

/** Size of a sign on strings, and from one to the next. */
const SIGN = { width: 132, height: 56 };
const SIGN_STEP = 158;

interface SignsProps extends TabsProps {
  tabs: TabWord[];
  /** Where the scene begins: 0 on a page without the player's strip. */
  top?: number;
}

/** Two or three pages of one thing, as signs that hang into its scene. */
export const HangingTabs = ({ tabs, top = 98, ...props }: SignsProps) => (
  <RTNav
    width={SIGN_STEP * tabs.length - 26}
    height={SIGN.height}
    centerX={0}
    y={top + 32}
    {...props}
  >
    {tabs.map(({ text, dot, tag }, at) => (
      <PressBox name={`item${at}`} tag={tag} x={at * SIGN_STEP} {...SIGN}>
        {[24, 104].map((x) => (
          <image skin="ui/baseImg/string.png" x={x} y={-34} height={36} />
        ))}
        <image skin="ui/baseImg/lacquer.png" {...SIGN} />
        <Word text={text} color="#e8dff0" {...SIGN} />
        <box name="select" {...SIGN} visible={false}>
          <image skin="ui/baseImg/sheet.png" {...SIGN} />
          <Word text={text} color="#8a1f2c" {...SIGN} />
        </box>
        {!!dot && <Dot var={dot} x={SIGN.width - 18} y={-10} />}
      </PressBox>
    ))}
  </RTNav>
);

interface SwitchProps extends TabsProps {
  words: TabWord[];
  width?: number;
}

/** Two to four words in a window, of which one is chosen. */
export const Switch = ({ words, width = 160 * words.length, ...props }: SwitchProps) => {
  const each = (width - 8) / words.length;
  return (
    <box width={width} height={56} centerX={0} mouseThrough>
      <image skin="ui/baseImg/lacquer.png" width={width} height={56} />
      <RTNav x={4} y={4} width={width - 8} height={48} {...props}>
        {words
          .map(({ text, dot, tag }, at) => (
            <PressBox name={`item${at}`} tag={tag} x={at * each} width={each} height={48}>
              <Word name="word" text={text} color="#e8dff0" width={each} height={48} />
              <box name="select" width={each} height={48} visible={false}>
                <image skin="ui/baseImg/lacquer_chosen.png" width={each} height={48} />
                <Word name="word" text={text} color="#8a1f2c" width={each} height={48} />
              </box>
              {!!dot && <Dot var={dot} x={each - 18} y={-10} />}
            </PressBox>
          ))
          // The first one lies on top, as its dot reaches over the next one.
          .reverse()}
      </RTNav>
    </box>
  );
};

const Word = (props: Elements['label']) => (
  <label fontSize={26} bold align="center" valign="middle" {...props} />
);

/**
 * Whole pages: the picture above, the paper below it, the buttons at its foot and the bar. All of
 * it is placed as on the screen of 750 x 1334 pixels; longer and wider ones follow by themselves.
 */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import { TopBar } from './amounts';
import { BAR, Bar, type BarProps, BEYOND, ListedBar } from './bars';
import { GoldButton, JadeButton } from './buttons';
import { CostLine } from './costs';
import { fullScreen } from './dialogs';
import { Dot } from './entries';
import { BrushText } from './texts';
import { Tries } from './tries';

/** Height of the player's strip. */
export const STRIP = 98;

/** The picture behind it all. */
export const Backdrop = tagFor('customUI.Backdrop', 'image');

/** Holds who stands in a scene, around his feet: he grows with long screens, as the scene does. */
export const TallBox = tagFor('customUI.TallBox', 'box');

const SharingScene = tagFor('customUI.SharingScene', 'box');

/**
 * Holds what is written on a scene's picture, around the picture's middle: it grows with wide
 * screens, as the picture does.
 */
export const WideBox = tagFor('customUI.WideBox', 'box');

/**
 * Holds what lies on something painted in a scene's picture: on wide screens it follows that, in
 * its own size.
 */
export const WidePin = tagFor('customUI.WidePin', 'box');

const fill = { left: 0, right: 0, top: 0, bottom: 0 };

interface PageProps extends BarProps {
  /** Field of the view for the player's strip; false leaves it out. */
  strip?: string | false;
  /** What the strip's first purse holds in place of copper: a resource or an item. */
  purse?: number;
  /** What reaches both edges of a wide screen: a `Scene`, or a box for the pages of others. */
  scene?: Child;
  /** False for a page that lies in the frame of another, which has strip and bar. */
  bar?: boolean;
  /** What stands on the bar besides pages and tools. */
  onBar?: Child;
  /** What comes over all of it, to both edges of a wide screen. */
  cover?: Child;
  children?: Child;
}

/** A page of the game, with the way out in its bar. */
export const Page = ({
  strip = 'cointips',
  purse,
  scene,
  bar = true,
  onBar,
  cover,
  children,
  ...places
}: PageProps) => (
  <view {...fullScreen}>
    {scene ?? <Paper />}
    <box var="boxWhole" width={750} centerX={0} top={0} bottom={0} mouseThrough>
      {children}
    </box>
    {bar && !!strip && (
      <box width={750} centerX={0} mouseThrough>
        <TopBar var={strip} purse={purse} />
      </box>
    )}
    {bar && <Bar {...places}>{onBar}</Bar>}
    {cover}
  </view>
);

type FrameProps = Omit<PageProps, 'scene' | 'bar'> & { content?: string };

/**
 * The frame of pages that have scenes of their own: they lie in its `boxContent`, or in what
 * `content` names.
 */
export const Frame = ({ content = 'boxContent', ...props }: FrameProps) => (
  <Page scene={<box var={content} {...fill} mouseThrough />} {...props} />
);

/** The window of a group of activities; the server says which pages it has besides its own ones. */
export const Hub = (props: BarProps) => <Frame onBar={<ListedBar {...props} />} />;

/** How high the ink on the paper is, and how flat it may become. */
const INK = 370;
const FLAT = 280;

/**
 * The ground of a page, with a landscape in faint ink where the page may end early and has `room`
 * for it.
 */
export const Paper = ({ room = INK, ...props }: Elements['box'] & { room?: number }) => (
  <box {...fill} mouseThrough {...props}>
    <image skin="ui/baseImg/ground.png" {...fill} mouseEnabled />
    {room >= FLAT && (
      <image skin="ui/bgs/paper.webp" centerX={0} bottom={BAR} height={Math.min(room, INK)} />
    )}
  </box>
);

/** Keeps what lies in it to the lower edge of longer screens, in the same pixels as everywhere. */
export const Low = ({ children }: { children?: Child }) => (
  <box width={750} height={fullScreen.height} centerX={0} bottom={0} mouseThrough>
    {children}
  </box>
);

interface SceneProps {
  /** The picture; it is cut at the edge and grows until it fills the width. */
  skin?: string;
  /** Field of the view for the picture. */
  var?: string;
  /** Where the picture ends and the paper begins. */
  edge: number;
  /** Where it begins: below the player's strip, or at 0 on a page without one. */
  top?: number;
  /**
   * On longer screens the picture grows, not the paper; what lies on the paper then belongs into
   * `Low`.
   */
  grows?: boolean;
  /**
   * On longer screens all of the picture sinks, and more of its upper part comes into view: it is
   * drawn `RISE` higher than the scene. What lies on the paper belongs into `Low` here, too.
   */
  sinks?: boolean;
  /**
   * For a page that may end early: the picture comes down as far as what lies on the paper leaves
   * room, and the rows of a list take some of that, too. It is drawn as for a scene that `sinks`,
   * and grows with whoever stands at its right.
   */
  shares?: boolean;
  /** The rows keep their places all the same, as on shelves. */
  rowsStay?: boolean;
  /**
   * Where in a picture that sinks stands what is painted there, but grows on longer screens as in a
   * `TallBox`.
   */
  feet?: number;
  /**
   * How far down in the scene the picture keeps its height when it grows, from 0 to 1; the middle
   * by itself.
   */
  focus?: number;
  /** What stays above where the picture sinks, as the page's name does. */
  hung?: Child;
  /** The page's name, in brush writing. */
  title?: string;
  titleVar?: string;
  /**
   * What keeps to the right edge of a wide screen, and to the upper one: medals that would lie on
   * the face of who grows there.
   */
  atRight?: Child;
  /** What lies on the picture: medals, a bubble, tabs or a ribbon on its edge. */
  children?: Child;
}

/** So much longer than usual are the longest screens. */
export const RISE = 420;

/** The picture of a page, closed by a gold edge, and the paper below it. */
export function Scene(props: SceneProps) {
  const { skin, var: field, edge, top = STRIP, grows, shares, focus: kept = 0.5 } = props;
  const { hung, title, titleVar } = props;
  const sinks = props.sinks || shares;
  const below = fullScreen.height - edge;
  const paper = grows || sinks ? { height: below, bottom: 0 } : { top: edge, bottom: 0 };
  const high = edge - top;
  // On wide screens the picture grows around the middle of what is always to be seen.
  const focus = sinks ? (RISE + kept * high) / (RISE + high) : kept;
  const feet = props.feet ?? (shares ? edge : 0);
  const feetAt = feet ? (RISE + feet - top) / (RISE + high) : 0;
  const air = sinks
    ? { top: 0, bottom: below }
    : { top, ...(grows ? { bottom: below } : { height: high }) };
  const ground = sinks
    ? { bottom: below, height: edge }
    : { top: 0, ...(grows ? { bottom: below } : { height: edge }) };
  const name = (!!title || !!titleVar) && (
    <PageName var={titleVar} text={title} x={28} y={top + 8} />
  );
  const parts = (
    <>
      <box left={0} right={0} {...air}>
        {(!!skin || !!field) && (
          <Backdrop
            var={field}
            skin={skin}
            showsFoot={!!sinks}
            focus={focus}
            feet={feetAt}
            {...(shares && { side: 1 })}
          />
        )}
      </box>
      <box name="paper" left={0} right={0} {...(shares ? { y: edge, height: below } : paper)}>
        <Paper room={shares ? INK : below - BAR} />
        <image skin="ui/baseImg/edge.png" y={-3} left={0} right={0} height={18} />
      </box>
      <box width={750} centerX={0} {...ground} mouseThrough>
        {!sinks && name}
        {props.children}
      </box>
      {!!props.atRight && (
        <box width={750} height={edge} right={0} {...(!sinks && ground)} mouseThrough>
          {props.atRight}
        </box>
      )}
      {sinks && (!!hung || name) && (
        <box width={750} height={edge} centerX={0} mouseThrough>
          {name}
          {hung}
        </box>
      )}
    </>
  );
  return (
    <box {...fill} mouseThrough>
      {shares ? (
        <SharingScene
          left={0}
          right={0}
          height={fullScreen.height}
          below={below}
          rowsStay={props.rowsStay}
          mouseThrough
        >
          {parts}
        </SharingScene>
      ) : (
        parts
      )}
    </box>
  );
}

/** The name of a page, in brush writing. */
export const PageName = (props: Elements['label']) => (
  <BrushText
    fontSize={76}
    height={96}
    valign="middle"
    color="#ffe59e"
    stroke={12}
    strokeColor="#5a1220"
    {...props}
  />
);

type Act = Elements['scaleButton'] & {
  /** Field of the view for the dot. */
  dot?: string;
};

interface FootProps {
  /** The one thing that the page is there for. */
  gold: Act;
  /** One or two others beside it. */
  jade?: Act | Act[];
  /** Fields of the view for what it costs, one or two: `view.boxCost1.setCost(have, price)`. */
  costs?: string[];
  /** Field of the view for how often it can still be done: `Tries`. */
  tries?: string;
  /** As high as with costs, where other pages of the frame have them. */
  tall?: boolean;
}

/** Where its parts lie on the screen. */
const ROW = 1105;

/** The buttons of a page on ink, above the bar. */
export function Foot({ gold, jade = [], costs = [], tries, tall }: FootProps) {
  const others = [jade].flat();
  const top = costs.length || tall ? 1030 : 1088;
  const [from, width] = tries ? [226, 190] : [26, 280];
  const each = (width - 12 * (others.length - 1)) / others.length;
  const main = placeOfGold(others.length > 0, !!tries);
  return (
    <box width={750} height={fullScreen.height - BAR - top} bottom={BAR}>
      <image
        skin="ui/baseImg/bar_bottom.png"
        left={BEYOND}
        right={BEYOND}
        top={0}
        bottom={0}
        mouseEnabled
      />
      {costs.map((cost, at) => (
        <CostLine
          var={cost}
          isOnInk
          x={main.x + (main.width * (2 * at + 1)) / (2 * costs.length)}
          y={1047 - top}
          anchorX={0.5}
        />
      ))}
      {!!tries && <Tries var={tries} x={28} y={1111 - top} />}
      {others.map((act, at) => (
        <WithDot
          button={JadeButton}
          {...act}
          x={from + at * (each + 12)}
          y={1111 - top}
          width={each}
          height={78}
          {...(each < 160 && { labelSize: 24, labelPadding: '0,4,6,4' })}
        />
      ))}
      <WithDot button={GoldButton} labelSize={34} {...gold} {...main} y={ROW - top} height={86} />
    </box>
  );
}

function placeOfGold(hasOthers: boolean, hasTries: boolean) {
  if (hasTries) return { x: 430, width: 296 };
  return hasOthers ? { x: 326, width: 400 } : { x: 175, width: 400 };
}

const WithDot = ({
  button: Kind,
  dot,
  width = 0,
  ...props
}: Act & { button: typeof GoldButton }) => (
  <Kind width={width} {...props}>
    {!!dot && <Dot var={dot} x={width - 20} y={-6} />}
  </Kind>
);

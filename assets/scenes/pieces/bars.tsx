/** The bar at the bottom of a full screen, with its pages, tools and the way out. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import { CloseButton } from './buttons';
import { Dot } from './entries';
import { pictureOf, type Signed } from './signs';

const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');
const PressBox = tagFor('customUI.PressBox', 'box');

/** Height of the bar, and width of what stands on it. */
export const BAR = 116;
const PLACE = 110;
/** Flat grounds reach so far beyond the 750 pixels of the page, for wide screens. */
export const BEYOND = -1000;

/**
 * What lies in it has 550 pixels; behind them come the chat's own button and the one that closes
 * the screen.
 */
export const BottomBar = ({ children, ...props }: Elements['box'] & { children?: Child }) => (
  <box width={750} height={BAR} left={0} right={0} bottom={0} {...props}>
    <image
      skin="ui/baseImg/bar_bottom.png"
      left={BEYOND}
      right={BEYOND}
      height={BAR + 6}
      mouseEnabled
    />
    <box width={750} height={BAR} centerX={0} mouseThrough>
      {children}
      <CloseButton x={654} y={19} />
    </box>
  </box>
);

export interface PlaceProps extends Signed {
  text: string;
  /** Field of the view for the dot. */
  dot?: string;
}

const Face = ({ text, color, ...sign }: Partial<PlaceProps> & { color: string }) => (
  <>
    <image
      name="sign"
      {...(text && { skin: pictureOf(sign) })}
      tint={color}
      x={30}
      y={17}
      width={50}
      height={50}
    />
    <label
      name="word"
      text={text}
      color={color}
      fontSize={24}
      y={74}
      width={PLACE}
      align="center"
      bold
      stroke={3}
      strokeColor="#15101f"
    />
  </>
);

/** A page, for a tab bar. */
export const BarTab = ({
  at,
  sign,
  skin,
  text,
  dot,
  ...props
}: PlaceProps & Elements['box'] & { at: number }) => (
  <PressBox name={`item${at}`} x={at * PLACE} width={PLACE} height={BAR} {...props}>
    <Face sign={sign} skin={skin} text={text} color="#c4bcd4" />
    <box name="select" width={PLACE} height={BAR} visible={false}>
      <image skin="ui/baseImg/lit.png" y={5} width={PLACE} height={BAR - 5} />
      <Face sign={sign} skin={skin} text={text} color="#ffe59e" />
    </box>
    {!!dot && <Dot var={dot} x={78} y={8} />}
  </PressBox>
);

/** Lies over the sign of what isn't open yet. */
export const PlaceLock = () => (
  <image
    name="lock"
    skin="ui/baseImg/img_suo.png"
    x={68}
    y={46}
    width={34}
    height={34}
    visible={false}
  />
);

/** A tool, which opens something; one that `opensLater` has a lock until then. */
export const BarButton = ({
  sign,
  skin,
  text,
  dot,
  opensLater,
  ...props
}: PlaceProps & Elements['scaleButton'] & { opensLater?: boolean }) => (
  <scaleButton width={PLACE} height={BAR} {...props}>
    <Face sign={sign} skin={skin} text={text} color="#fff3d6" />
    {!!opensLater && <PlaceLock />}
    {!!dot && <Dot var={dot} x={78} y={8} />}
  </scaleButton>
);

export interface BarProps {
  /** The tab bar with the pages; its `var` is what managers name in `RTNav.AddNav`. */
  pages?: { var: string; items: (PlaceProps & { tag?: string })[] };
  /** What opens something, behind the pages. */
  tools?: (PlaceProps & { var: string })[];
}

/** Places between the bar's left end and the chat's button. */
const IN_VIEW = 5;

/** The bar with all that stands on it; more than five places can be pulled along. */
export const Bar = ({ pages, tools = [], children }: BarProps & { children?: Child }) => {
  const count = pages?.items.length ?? 0;
  const places = (
    <>
      {!!pages && <Pages {...pages} />}
      {tools.map((tool, at) => (
        <BarButton x={(count + at) * PLACE} {...tool} />
      ))}
    </>
  );
  return (
    <BottomBar>
      {count + tools.length > IN_VIEW ? <Scrolled var="boxTabs">{places}</Scrolled> : places}
      {children}
    </BottomBar>
  );
};

const Pages = ({ var: field, items }: NonNullable<BarProps['pages']>) => (
  <RTNav
    var={field}
    width={items.length * PLACE}
    height={BAR}
    checkWithTag={items.some(({ tag }) => tag)}
  >
    {items.map((page, at) => (
      <BarTab at={at} {...page} />
    ))}
  </RTNav>
);

const BarScroll = tagFor('render.runtime.runtime.BarScroll', 'box');

const Scrolled = ({ children, ...props }: Parameters<typeof BarScroll>[0]) => (
  <BarScroll width={550} height={BAR} mouseThrough {...props}>
    <panel name="area" width={550} height={BAR} hScrollBarSkin="">
      {children}
    </panel>
    <More name="previous" x={-10} turned />
    <More name="next" x={526} />
  </BarScroll>
);

const More = ({ turned, ...props }: Elements['scaleButton'] & { turned?: boolean }) => (
  <scaleButton y={8} width={40} height={72} {...props}>
    <image
      skin="ui/baseImg/chevron.png"
      x={20}
      y={36}
      anchorX={0.5}
      anchorY={0.5}
      scaleX={turned ? -1 : 1}
    />
    <Dot name="dot" x={12} y={46} />
  </scaleButton>
);

/**
 * Tabs for pages that only the server or the tables know: a list of `ShownTab`, optionally after
 * some that are always there.
 */
export const ListedBar = ({ pages, tools = [] }: BarProps) => (
  <Scrolled var="boxTabs">
    {!!pages && <Pages {...pages} />}
    {tools.map((tool) => (
      <BarButton {...tool} />
    ))}
    <list var="listTab" width={550} height={BAR} repeatY={1}>
      <box runtime="render.runtime.activity.RTAcTab" width={PLACE} height={BAR}>
        <Face color="#c4bcd4" />
        <box name="selectBox" width={PLACE} height={BAR} visible={false}>
          <image skin="ui/baseImg/lit.png" y={5} width={PLACE} height={BAR - 5} />
          <Face color="#ffe59e" />
        </box>
        <Dot name="dot" x={78} y={8} />
      </box>
    </list>
  </Scrolled>
);

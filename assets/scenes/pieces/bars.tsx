/** The bar at the bottom of a full screen, with its pages and the way out. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { CloseButton } from './buttons';
import { Dot } from './entries';
import { PaleText } from './texts';

/** Height of the bar, and width of what stands on it. */
export const BAR = 116;
const PLACE = 110;

/** What lies in it has 640 pixels; at its right end is the button that closes the screen. */
export const BottomBar = ({ children, ...props }: Elements['box'] & { children?: Child }) => (
  <box width={750} height={BAR} left={0} right={0} bottom={0} {...props}>
    <image skin="ui/baseImg/bar_bottom.png" left={-6} right={-6} height={BAR + 6} mouseEnabled />
    <box width={750} height={BAR} centerX={0} mouseThrough>
      {children}
      <CloseButton x={654} y={20} />
    </box>
  </box>
);

interface SignProps {
  skin: string;
  text: string;
  /** Field of the view for the dot. */
  dot: string;
}

const Sign = ({ skin, text, dot }: SignProps) => (
  <>
    <image skin={skin} x={27} y={14} width={56} height={56} />
    <PaleText text={text} y={74} width={PLACE} align="center" />
    <Dot var={dot} x={76} y={8} />
  </>
);

/** A page, for a tab bar. */
export const BarTab = ({
  at,
  skin,
  text,
  dot,
  ...props
}: SignProps & Elements['box'] & { at: number }) => (
  <box name={`item${at}`} x={at * PLACE} width={PLACE} height={BAR} {...props}>
    <image
      name="select"
      skin="ui/baseImg/shade.png"
      x={4}
      y={10}
      width={PLACE - 8}
      height={BAR - 18}
      visible={false}
    />
    <Sign skin={skin} text={text} dot={dot} />
  </box>
);

/** A way to another screen. */
export const BarButton = ({ skin, text, dot, ...props }: SignProps & Elements['scaleButton']) => (
  <scaleButton width={PLACE} height={BAR} {...props}>
    <Sign skin={skin} text={text} dot={dot} />
  </scaleButton>
);

/** What windows of guilds share: a notice to write, and who may join. */

import type { Elements } from '#scene/elements';
import { Well } from './frames';
import { Switch } from './tabs';
import { Text } from './texts';

/** Room for a notice of several lines. */
export const NoticeField = ({
  x,
  y,
  width = 490,
  height = 130,
  ...props
}: Elements['textArea']) => (
  <box x={x} y={y} width={width} height={height}>
    <Well width={width} height={height} />
    <textArea
      x={18}
      y={12}
      width={width - 36}
      height={height - 24}
      fontSize={25}
      color="#5c3b38"
      promptColor="#8a6a50"
      maxChars={200}
      {...props}
    />
  </box>
);

const choices = [
  { name: 'boxVerify', title: '入会', count: 2 },
  { name: 'boxLevel', title: '等级', count: 3 },
  { name: 'boxCP', title: '战力', count: 3 },
];

/**
 * Who may join: whether somebody has to agree, from which level on, and how strong he is; 642 x
 * 216.
 */
export const JoiningRules = (props: Elements['box']) => (
  <box width={642} height={216} mouseThrough {...props}>
    {choices.map(({ name, title, count }, at) => (
      <box y={at * 74} width={642} height={56} mouseThrough>
        <Text text={title} height={56} valign="middle" fontSize={26} />
        <box x={152} width={490} height={56} mouseThrough>
          <Switch
            var={name}
            width={490}
            words={Array.from({ length: count }, () => ({ text: '' }))}
          />
        </box>
      </box>
    ))}
  </box>
);

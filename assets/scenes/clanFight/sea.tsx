/**
 * The sea of the guild war: its islands, and the designs of what is written and drawn over each of
 * them.
 */

import { PaleText, PlayerHead } from '#pieces';
import { tagFor } from '#scene/tagFor';

const ClanFightMap = tagFor('render.clan.clanFight.ClanFightMap', 'box');

export const SEA = { width: 1360, height: 2390 };
/** An island's picture, and the larger one of the city. */
const ISLAND = { width: 174, height: 150 };
const CITY = { width: 261, height: 255 };

/** Columns of the islands in each row. Their names are column and row, as the table has them. */
const rows = [
  [1, 3, 5],
  [2, 4],
  [1, 3, 5],
  [2, 3, 4],
  [1, 3, 5],
  [2, 4],
  [1, 3, 5],
];
const MIDDLE_ROW = 4;
const MIDDLE_COLUMN = 3;

interface Place {
  name: string;
  x: number;
  y: number;
  isCity: boolean;
}

/** Where the islands lie: a little out of line, and those next to the city further from it. */
export const places: readonly Place[] = rows.flatMap((columns, at) =>
  columns.map((column) => {
    const row = at + 1;
    const isCity = row === MIDDLE_ROW && column === MIDDLE_COLUMN;
    const aside = isCity ? 0 : Math.sin(column * 5 + row * 3) * 18;
    const fromCity = {
      x: row === MIDDLE_ROW ? Math.sign(column - MIDDLE_COLUMN) * 30 : 0,
      y: column === MIDDLE_COLUMN ? Math.sign(row - MIDDLE_ROW) * 42 : aside,
    };
    return {
      name: `${column}-${row}`,
      x: Math.round(220 + (column - 1) * 230 + aside + fromCity.x),
      y: Math.round(350 + at * 250 + fromCity.y),
      isCity,
    };
  }),
);

/** From the middle of its ground to the upper left corner of its picture. */
const island = ({ name, x, y, isCity }: Place) =>
  isCity ? (
    <image name={name} x={x - 130} y={y - 159} {...CITY} mouseEnabled />
  ) : (
    <image name={name} x={x - 87} y={y - 86} {...ISLAND} mouseEnabled />
  );

const SIGN = { x: 8, y: 150, width: 158, height: 66 };

/** Light, effects, the harbour's tag, the sign's ground with its guards, and who fights there. */
const Overlay = () => (
  <box {...ISLAND}>
    <image name="heightLight" skin="ui/clan_war/colorYellow.png" x={-21} y={20} visible={false} />
    <image
      name="heightLightBig"
      skin="ui/clan_war/colorYellowBig.png"
      x={-32}
      y={60}
      visible={false}
    />
    <box name="sign" width={174} height={216}>
      <image skin="ui/baseImg/shade.png" {...SIGN} />
      <box name="harbour" y={112} width={174} height={36}>
        <image skin="ui/clan_war/harbour.png" x={37} y={2} />
        <image name="homeImg" x={14} width={36} height={36} />
      </box>
      <progressBar
        name="proHP"
        skin="ui/baseImg/bar_red.png"
        x={14}
        y={144}
        width={146}
        height={13}
      />
    </box>
    <box name="fightAni" x={-23} y={-96} width={220} height={220} visible={false}>
      <list
        name="listPlayers"
        y={30}
        height={60}
        centerX={0}
        repeatY={1}
        spaceX={6}
        selectEnable={false}
      >
        <PlayerHead size={46} x={7} y={6} />
      </list>
    </box>
  </box>
);

const Name = () => (
  <box width={174} height={216}>
    <PaleText
      name="labDby"
      text="大本营"
      x={37}
      y={114}
      width={100}
      height={30}
      align="center"
      valign="middle"
      color="#5c3b38"
      stroke={0}
      bold
    />
    <PaleText name="labField" x={16} y={159} fontSize={23} bold stroke={0} />
    <PaleText
      name="labHp"
      x={16}
      y={160}
      width={140}
      align="right"
      bold
      stroke={0}
      color="#ffe9b8"
    />
    <PaleText name="labName" y={186} width={174} align="center" fontSize={22} bold stroke={0} />
  </box>
);

const layer = { ...SEA, mouseEnabled: false };

export const Sea = () => (
  <ClanFightMap var="boxMap" {...SEA}>
    <image name="mapBg" skin="ui/clan_war/mapBg.jpg" {...SEA} />
    <box name="boxWays" {...layer} />
    <box name="fields" {...SEA} mouseThrough>
      {places.map(island)}
    </box>
    <box name="boxShips" {...layer} />
    <box name="boxTopImgs" {...layer} />
    <box name="boxNames" {...SEA} mouseThrough />
    <box var="imgCurrentPos" width={50} height={66} visible={false} mouseEnabled={false}>
      <image skin="ui/clan_war/pin.png" />
      <box var="imgOwnHead" x={6} y={5} width={38} height={38} />
    </box>
    <list var="listTopImgTmp" visible={false}>
      <Overlay />
    </list>
    <list var="listNameTmp" visible={false}>
      <Name />
    </list>
  </ClanFightMap>
);

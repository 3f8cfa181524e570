/**
 * The part of the album tool that runs in the game: lists all screens, closes them, and reads their
 * texts.
 */

import type { Node, View } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { managers } from '#logic/cmn/managers';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { samples } from '#render/devTools/samples';
import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { TipsCmn } from '#render/tips/TipsCmn';
import { allIn } from '../shot/nodes';

/** Panels that are always open, such as the chat button. */
let rest: View[] = [];

/** The view of fights is empty without a fight. */
const FIGHT = 'zhandou';

/** Returns all popups with sample data, and the fields of all managers that have a view. */
export function screens(): string[] {
  rest = panelsOn();
  const fields = Object.entries(managers).flatMap(([field, name]) => {
    const manager = (GlobalRef as unknown as Record<string, MgrCmn>)[field];
    if (!(manager instanceof MgrCmn) || manager instanceof TipsCmn || samples[name]) return [];
    return manager.m_CfgStr && manager.m_CfgStr !== FIGHT ? field : [];
  });
  return [...Object.keys(samples), ...fields];
}

export function openScreen(name: string) {
  if (samples[name]) samples[name]();
  else (GlobalRef as unknown as Record<string, MgrCmn>)[name]!.TurnOn();
}

const panelsOn = () =>
  [RenderMgr.m_Float, RenderMgr.m_TpLay, RenderMgr.m_Warning].flatMap(
    ({ children }) => [...children] as View[],
  );

export const isSomethingOpen = () =>
  panelsOn().some((panel) => panel.visible && panel.name && !rest.includes(panel));

/** Returns to the city. Repeated, as some panels reopen the previous one when closed. */
export function leave() {
  for (let round = 0; round < 5; round++) {
    for (const view of panelsOn()) StageMgr.GetMe().GetLayCfg(view)?.cmder?.TurnOff();
  }
  GlobalRef.s_FunEntry.Change2Home();
}

/** Returns all visible texts of the panels, except those that contain a time. */
export function words(): string[] {
  const isText = (node: Node) => typeof (node as { text?: unknown }).text === 'string';
  const texts = panelsOn().flatMap((panel) => allIn(panel, isText));
  const said = texts.map((node) => String((node as unknown as { text: string }).text));
  return [...new Set(said)].filter((text) => text && !/\d+:\d+/.test(text));
}

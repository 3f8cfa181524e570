/** What a player does and sees in a game that runs without a screen. */

import { expect, vi } from 'vitest';
import { click, type Node, stage } from '#engine';

/** Lets frames pass until something is so. */
export async function until(isSo: () => unknown, ms = 20) {
  await vi.waitFor(
    () => {
      stage.step(ms);
      expect(isSo()).toBeTruthy();
    },
    { timeout: 10_000, interval: 2 },
  );
}

/** The topmost visible node of a name on the stage. */
export function find(name: string, node: Node = stage): Node | undefined {
  if (!node.visible) return undefined;
  for (const child of [...node.children].reverse()) {
    const found = find(name, child);
    if (found) return found;
  }
  return node.name === name ? node : undefined;
}

export async function tap(name: string) {
  await until(() => find(name));
  click(find(name)!);
  stage.step(20);
}

export const textsOn = (node: Node): string[] => [
  ...('text' in node && node.visible ? [String(node.text)] : []),
  ...('texts' in node ? (node.texts as string[]) : []),
  ...node.children.flatMap(textsOn),
];

/** What dialogs and toasts say. */
export const said = () => textsOn(find('alert')!).join('\n');

export async function createRole(name: string) {
  await until(() => find('inputName'));
  (find('inputName') as any).typed(name);
  await tap('btnConfirm');
}

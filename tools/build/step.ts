/** What a build step is, and where it writes. */

/** The files that the client loads, under the paths by which it asks for them. */
export const WORLD = 'build/world';
/** Types that follow from the sources: scenes, tables, protocol, classes. */
export const TYPES = 'build/types';

export interface Step {
  name: string;
  /** Files and folders from which the step makes its result; it runs again only when one of them changed. */
  inputs: string[];
  /** Files and folders that the step writes; it runs again when one is missing. */
  outputs: string[];
  run(): void | Promise<void>;
}

/** The shelf: what scenes are made of. Something that a second scene needs is put here. */

export * from './amounts';
export * from './buttons';
export * from './dialogs';
export * from './entries';
export * from './fields';
export * from './frames';
export * from './heroes';
export * from './items';
export * from './motions';
export * from './screens';
export * from './texts';
export * from './tips';

/**
 * Classes that others reach by name before they are built. Who names another one adds it; who builds one takes it out.
 * Those in `logic/cmn/managers.ts` need no line here.
 */
export type ToCome = never;

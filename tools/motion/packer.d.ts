/** The package's main file exports nothing in Node; its module file does, but comes without types of its own. */
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer';
}

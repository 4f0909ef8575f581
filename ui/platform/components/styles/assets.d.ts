/**
 * Lets TypeScript accept imports of style sheets that have no types.
 */
declare module 'virtual:glyphs.css';
declare module '@fontsource-variable/figtree/wght.css';

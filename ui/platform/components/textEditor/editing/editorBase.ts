import base from 'hugerte';

/** Runs the editing component before its theme and plugins, which look for it in the page. */
export const hugerte = base;

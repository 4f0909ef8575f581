import base from 'hugerte';

/** Runs the editor library before its theme and plugins, which expect it as a global variable. */
export const hugerte = base;

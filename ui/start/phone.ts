/** The phone app's start page, step by step. */
if (!('Temporal' in globalThis)) await import('temporal-polyfill/global');
await import('./phoneApp');

export {};

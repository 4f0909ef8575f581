// node leak.mjs CHUNKS ENTRYREGEX... : modules in those chunks that other entries reach statically
import { build } from 'vite';
const info = new Map();
/**
 * The inline plugin copies the module graph into `info` during the build, because `getModuleInfo`
 * belongs to the plugin context and can't be called on the result. Nothing is written to disk.
 */
const r = await build({ mode: 'online', logLevel: 'error', build: { write: false, manifest: false }, configFile: process.cwd() + '/vite.config.ts', plugins: [{ name: 'x', generateBundle() { for (const id of this.getModuleIds()) info.set(id, this.getModuleInfo(id)); } }] });
const out = (Array.isArray(r) ? r[0] : r).output.filter((o) => o.type === 'chunk');
const size = new Map(); const where = new Map();
for (const c of out) for (const [k, v] of Object.entries(c.modules)) { size.set(k, v.renderedLength ?? v.code?.length ?? 0); where.set(k, c.name); }
/**
 * Follows static imports alone, as `importedIds` leaves out dynamic ones. The `seen` check ends
 * the walk where modules import each other in a circle.
 */
const reach = (start) => { const seen = new Set(); const q = [start]; while (q.length) { const id = q.pop(); if (seen.has(id)) continue; seen.add(id); q.push(...(info.get(id)?.importedIds ?? [])); } return seen; };
const short = (s) => s.replace(process.cwd() + '/', '').replace('ui/platform/', '');
const chunks = process.argv[2].split(',');
for (const e of process.argv.slice(3)) {
  // The argument is compared as plain text, and the first module id that contains it is the start.
  const id = [...info.keys()].find((k) => k.includes(e)); if (!id) { console.log('no', e); continue; } const s = reach(id); const by = {};
  // Modules that ended up in no chunk, such as external ones, are skipped here.
  for (const m of s) { const w = where.get(m); if (w) (by[w] ??= []).push(m); }
  console.log('##', short(id)); for (const [w, ms] of Object.entries(by).sort((a, b) => b[1].length - a[1].length)) { const t = ms.reduce((x, m) => x + size.get(m), 0); console.log('  ', w, ms.length, t); if (chunks.includes(w)) console.log('      ', ms.sort((a, b) => size.get(b) - size.get(a)).map((m) => short(m) + ' ' + size.get(m)).join('\n       ')); }
}

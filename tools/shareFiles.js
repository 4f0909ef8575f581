/** What one more file costs a page, in characters of source: a request, and less compression. */
const FILE_COST = 30_000;
/**
 * How much the loading time of a page counts when the build decides which modules share a file. A part that
 * pages load on demand counts 1, since users open it less often.
 */
const WEIGHTS = { page: 100, mainPage: 500 };
/** Modules that run early join the site's first scripts if at least this share of the pages needs them. */
const COMMON = 0.25;

/**
 * Puts the modules that pages and parts share into few files, so that none of them loads much that it doesn't
 * need. At first, all modules that the same pages and parts need form a file. Two files are merged where this
 * saves more requests than it adds unneeded code.
 *
 * @param {object} site
 * @param {string} site.entry The site's first script, which all pages load.
 * @param {string} site.home The page that most users start with. All modules that it shares form one file.
 * @param {RegExp} site.early Parts that run before the page's own code has loaded.
 * @param {RegExp} site.pages
 * @param {RegExp} site.mainPages Pages that matter more than the others.
 * @param {RegExp} site.renderedAtOnce Parts that pages load on demand, but right away.
 * @returns {{ plugin: import('vite').Plugin, findFile: (id: string) => string | null }}
 */
export function shareFiles(site) {
  /** @type {Map<string, string>} The names of the files, by module. */
  let fileNames = new Map();
  return {
    findFile: (id) => fileNames.get(id) ?? null,
    plugin: {
      name: 'worvio:share-files',
      buildEnd(error) {
        if (error) return;
        // Sorts the modules, which load in another order each time, so that the files keep their names.
        const ids = [...this.getModuleIds()].sort();
        fileNames = planFiles(new Map(ids.map((id) => [id, this.getModuleInfo(id)])), site);
      },
    },
  };
}

/**
 * @typedef {object} SharedFile
 * @property {string[]} ids The ids of its modules.
 * @property {number} size
 * @property {Set<number>} users The pages and parts that load the file, by their indexes.
 * @property {Set<SharedFile>} imports
 */

/** @param {Map<string, import('rolldown').ModuleInfo>} modules */
function planFiles(modules, { entry, home, early, pages, mainPages, renderedAtOnce }) {
  const listImports = (id) => modules.get(id)?.importedIds ?? [];
  const listNeeds = (id) => [
    ...listImports(id),
    ...(modules.get(id)?.dynamicallyImportedIds ?? []).filter((part) => renderedAtOnce.test(part)),
  ];
  const parts = [...modules.values()].filter(
    ({ id, isEntry, dynamicImporters }) => id !== entry && (isEntry || dynamicImporters.length),
  );
  /** @type {Map<string, number[]>} The indexes of the pages and parts that need a module, by module. */
  const users = new Map();
  parts.forEach(({ id: part }, place) => {
    for (const id of follow([part], listNeeds)) users.set(id, [...(users.get(id) ?? []), place]);
  });
  // A module that only a single part needs stays in the file of that part.
  const isShared = (id) => (users.get(id)?.length ?? 0) > 1;
  const start = follow([entry], listImports);
  const homeModules = follow([home], listImports);
  const isCommon = (id) => {
    const places = parts.flatMap((part, place) => (pages.test(part.id) ? [place] : []));
    const using = places.filter((place) => users.get(id)?.includes(place));
    return homeModules.has(id) || using.length >= COMMON * places.length;
  };
  // What runs early needs a single file besides the first ones, which it doesn't share with most pages.
  const ahead = new Set();
  const earlyParts = parts.map(({ id }) => id).filter((id) => early.test(id));
  for (const id of follow(earlyParts, listImports)) {
    if (isShared(id) && !start.has(id)) (isCommon(id) ? start : ahead).add(id);
  }
  // The home page's shared modules form their own file, so that the client starts before it has loaded.
  const page = [...homeModules].filter((id) => isShared(id) && !start.has(id));
  const placed = new Set([...start, ...page]);
  // Leaves the site's first script out of the shared files, since only the site's HTML page loads it.
  start.delete(entry);

  /** @type {Map<string, SharedFile>} */
  const files = new Map();
  for (const [id, places] of users) {
    if (placed.has(id) || !isShared(id)) continue;
    const key = ahead.has(id) ? 'ahead' : places.join();
    const file = files.get(key) ?? { ids: [], size: 0, users: new Set(), imports: new Set() };
    file.ids.push(id);
    for (const place of places) file.users.add(place);
    file.size += modules.get(id)?.code?.length ?? 0;
    files.set(key, file);
  }
  const fileOf = new Map([...files.values()].flatMap((file) => file.ids.map((id) => [id, file])));
  for (const [id, file] of fileOf) {
    for (const other of listImports(id).map((next) => fileOf.get(next))) {
      if (other && other !== file) file.imports.add(other);
    }
  }
  const weights = parts.map(({ id }) => {
    if (mainPages.test(id)) return WEIGHTS.mainPage;
    return pages.test(id) ? WEIGHTS.page : 1;
  });
  const merged = mergeFiles(new Set(files.values()), weights);
  return new Map([
    ...[...start].map((id) => [id, 'start']),
    ...page.map((id) => [id, 'page']),
    ...merged.flatMap(({ ids }, index) => ids.map((id) => [id, `shared${index + 1}`])),
  ]);
}

/** The first items, and all that they lead to, such as modules and everything that these import. */
export function follow(first, listNext) {
  const found = new Set(first);
  for (const item of found) {
    for (const next of listNext(item)) found.add(next);
  }
  return found;
}

const unite = (one, other) => new Set([...one, ...other]);

/**
 * @param {Set<SharedFile>} files
 * @param {number[]} weights How often users open each page, or each part that loads on demand, by its index.
 */
function mergeFiles(files, weights) {
  const weigh = (places) => places.reduce((sum, place) => sum + weights[place], 0);
  const listOthers = (users, file) => [...users].filter((place) => !file.users.has(place));
  /** How much code the pages in `users` would load in vain with a file and everything that it imports. */
  const countVain = (users, file) =>
    [...follow([file], ({ imports }) => imports)].reduce(
      (sum, loaded) => sum + loaded.size * weigh(listOthers(users, loaded)),
      0,
    );
  /** How much merging two files saves, in characters of source. */
  const countSpared = (one, other) => {
    const both = [...one.users].filter((place) => other.users.has(place));
    const requests = FILE_COST * weigh(both);
    // Stops early for most pairs of files: few pages load both, so a merged file would save too little.
    if (requests <= one.size * weigh(listOthers(other.users, one))) return 0;
    return requests - countVain(other.users, one) - countVain(one.users, other);
  };
  /** Files that import each other in a circle could run in the wrong order. */
  const isCircle = (one, other) => leadsAround(one, other) || leadsAround(other, one);

  let pairs = [];
  const consider = (one, others) => {
    for (const other of others) {
      const spared = countSpared(one, other);
      if (spared > 0) pairs.push({ one, other, spared });
    }
  };
  const list = [...files];
  list.forEach((file, index) => void consider(file, list.slice(index + 1)));
  while (pairs.length) {
    const best = pairs.reduce((most, pair) => (pair.spared > most.spared ? pair : most));
    const { one, other } = best;
    // Calculates again what merging the two files saves, since earlier merges may have added pages that load
    // the files which these two import.
    const spared = isCircle(one, other) ? 0 : countSpared(one, other);
    if (spared < best.spared) {
      best.spared = spared;
      if (spared <= 0) pairs = pairs.filter((pair) => pair !== best);
      continue;
    }
    const both = {
      ids: [...one.ids, ...other.ids],
      size: one.size + other.size,
      users: unite(one.users, other.users),
      imports: unite(one.imports, other.imports),
    };
    for (const old of [one, other]) {
      files.delete(old);
      both.imports.delete(old);
      for (const { imports } of files) if (imports.delete(old)) imports.add(both);
    }
    for (const loaded of follow([both], ({ imports }) => imports)) {
      loaded.users = unite(loaded.users, both.users);
    }
    pairs = pairs.filter((pair) => files.has(pair.one) && files.has(pair.other));
    consider(both, files);
    files.add(both);
  }
  return [...files];
}

/** Whether a file imports another one by way of a third. */
function leadsAround(from, to) {
  const first = [...from.imports].filter((file) => file !== to);
  return follow(first, ({ imports }) => imports).has(to);
}

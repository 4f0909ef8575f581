import type { PivotSort } from '../contract/tableRecords';
import { getMemberName, type MemberValue, type PivotColumn } from './PivotData';

type CompareTexts = (a: string, b: string) => number;

/** Sorting thousands of names is slow, so the last order of each column is cached. */
const knownPlaces = new WeakMap<
  PivotColumn,
  { sort: PivotSort; compareTexts: CompareTexts; places: Int32Array }
>();

/**
 * The position of each member among all members of the field. The report may define the order. Otherwise,
 * numbers are sorted by value and texts by language. "unsorted" is the order of the rows. Empty members come
 * last.
 */
export function getMemberPlaces(column: PivotColumn, sort: PivotSort, compareTexts: CompareTexts) {
  const known = knownPlaces.get(column);
  const isSame = known?.sort === sort && known.compareTexts === compareTexts;
  if (isSame && known.places.length === column.members.length) return known.places;
  const places = findPlaces(column, sort, compareTexts);
  knownPlaces.set(column, { sort, compareTexts, places });
  return places;
}

/** All values of a field in their order, including those that a filter hides. */
export function listMembers(column: PivotColumn, compareTexts: CompareTexts) {
  const places = getMemberPlaces(column, 'asc', compareTexts);
  return column.members
    .map((member, code) => ({ member, place: places[code]! }))
    .sort((a, b) => a.place - b.place)
    .map(({ member }) => member);
}

function findPlaces(
  { members, uniqueSortedValues }: PivotColumn,
  sort: PivotSort,
  compareTexts: CompareTexts,
) {
  const codes = members.map((_, code) => code);
  if (sort !== 'unsorted') {
    const given = new Map(uniqueSortedValues?.map((value, place) => [value, place]));
    const givenPlaces = members.map((member) => given.get(member) ?? given.size);
    const direction = sort === 'desc' ? -1 : 1;
    codes.sort(
      (a, b) =>
        direction *
        (givenPlaces[a]! - givenPlaces[b]! ||
          compareMembers(members[a]!, members[b]!, compareTexts)),
    );
  }
  const places = new Int32Array(members.length);
  codes.forEach((code, place) => {
    places[code] = members[code] === null ? members.length : place;
  });
  return places;
}

function compareMembers(a: MemberValue, b: MemberValue, compareTexts: CompareTexts) {
  if (typeof a === 'number' && typeof b === 'number') return a - b;
  if (typeof a === 'number') return -1;
  if (typeof b === 'number') return 1;
  return compareTexts(getMemberName(a), getMemberName(b));
}

import { getMemberName, type MemberValue, type PivotColumn } from './PivotData';

export type MemberSort = 'asc' | 'desc' | 'unsorted';

/**
 * For each member its place among all of the field: as the report orders them, else numbers by
 * value and texts by the language. "unsorted" is the order of the rows. Nothing comes last.
 */
export function getMemberPlaces(
  { members, uniqueSortedValues = [] }: PivotColumn,
  sort: MemberSort,
  compareTexts: (a: string, b: string) => number,
) {
  const codes = members.map((_, code) => code);
  if (sort !== 'unsorted') {
    const given = new Map(uniqueSortedValues.map((value, place) => [value, place]));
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

function compareMembers(
  a: MemberValue,
  b: MemberValue,
  compareTexts: (a: string, b: string) => number,
) {
  if (typeof a === 'number' && typeof b === 'number') return a - b;
  if (typeof a === 'number') return -1;
  if (typeof b === 'number') return 1;
  return compareTexts(getMemberName(a), getMemberName(b));
}

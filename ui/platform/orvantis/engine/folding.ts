import { type AxisLevel, type AxisPlace, findPlace, listChildren, TOTAL_PLACE } from './axis';

/** Which groups of a pivot table's rows or columns are expanded. Stored with the view of the report. */
export interface AxisFolding {
  /** Whether groups are expanded by default. The groups in `except` have the opposite state. */
  isOpen: boolean;
  /**
   * The collapsed groups if `isOpen` is `true`, otherwise the expanded ones. Each is the list of values that
   * lead to it: ["Sales", "Berlin"] is the group "Berlin" inside "Sales".
   */
  except: string[][];
}

export const FOLDED: AxisFolding = { isOpen: false, except: [] };
export const UNFOLDED: AxisFolding = { isOpen: true, except: [] };

/** Expands or collapses a group. The groups inside it keep their own state. */
export function toggleGroup({ isOpen, except }: AxisFolding, path: readonly string[]): AxisFolding {
  const key = JSON.stringify(path);
  const others = except.filter((other) => JSON.stringify(other) !== key);
  return { isOpen, except: others.length < except.length ? others : [...except, [...path]] };
}

export interface AxisLine extends AxisPlace {
  /** Whether the group is expanded, or `undefined` if it has nothing to expand. */
  isOpen?: boolean;
}

/** The visible groups, each before the groups inside it. The total isn't included. */
export function listLines(levels: readonly AxisLevel[], { isOpen, except }: AxisFolding) {
  const listed = levels.map(() => new Set<number>());
  for (const path of except) {
    const place = findPlace(levels, path);
    if (place) listed[place.level]?.add(place.group);
  }
  const lines: AxisLine[] = [];
  const addLines = (parent: AxisPlace) => {
    const level = parent.level + 1;
    const isLast = level === levels.length - 1;
    for (const group of listChildren(levels, parent)) {
      if (isLast) {
        lines.push({ level, group });
        continue;
      }
      const line = { level, group, isOpen: listed[level]?.has(group) ? !isOpen : isOpen };
      lines.push(line);
      if (line.isOpen) addLines(line);
    }
  };
  addLines(TOTAL_PLACE);
  return lines;
}

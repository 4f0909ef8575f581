import { type AxisLevel, type AxisPlace, findPlace, listChildren, TOTAL_PLACE } from './axis';

/** Which groups of the rows or of the columns are open. It is stored with the view. */
export interface AxisFolding {
  /** Whether all are, but those listed. */
  isOpen: boolean;
  /** Each by the members that lead to it. */
  except: string[][];
}

export const FOLDED: AxisFolding = { isOpen: false, except: [] };
export const UNFOLDED: AxisFolding = { isOpen: true, except: [] };

/** What stands inside stays as it was, for when the group is opened again. */
export function toggleGroup({ isOpen, except }: AxisFolding, path: readonly string[]): AxisFolding {
  const key = JSON.stringify(path);
  const others = except.filter((other) => JSON.stringify(other) !== key);
  return { isOpen, except: others.length < except.length ? others : [...except, [...path]] };
}

export interface AxisLine extends AxisPlace {
  /** Absent where there is nothing to open. */
  isOpen?: boolean;
}

/** The groups that can be seen, each before those inside it; the total isn't among them. */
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

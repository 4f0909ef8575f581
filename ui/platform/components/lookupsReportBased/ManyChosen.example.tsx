import { useState } from 'react';
import { flushSync } from 'react-dom';
import { measureTyping } from '../formControls/measureTyping.example';
import { LayoutColumns } from '../layout/LayoutColumns';
import { nextFrame, timeEach } from '../table/longTable/measureFrames.example';
import { GroupsMultiSelectReportLookup } from './catalog/ReportBasedLookups';
import { LookupReportOnDemand } from './LookupReportOnDemand';

const GROUPS = Array.from({ length: 5000 }, (_, index) => ({
  value: String(index + 1),
  name: `Group ${index + 1}`,
}));
/** The id of a view that shows 200 rows on a page. */
const LONG_PAGES = 72;

/** A lookup with 5,000 groups, each of them selected separately. */
export function FiveThousandGroups() {
  const [groups, setGroups] = useState<readonly object[] | string | null>(GROUPS);
  return (
    <LayoutColumns isForm>
      <GroupsMultiSelectReportLookup
        label="Groups"
        name="groups"
        value={groups}
        onChange={setGroups}
      />
    </LayoutColumns>
  );
}

let show: (isShown: boolean) => void;

export function AmongThem() {
  const [isShown, setIsShown] = useState(true);
  const [groups, setGroups] = useState(GROUPS);
  show = setIsShown;
  if (!isShown) return null;
  return (
    <LookupReportOnDemand
      reportURI="company/selectors/AccountGroups"
      settingsId={LONG_PAGES}
      reportRowSelectionSettings={{ rowKeyType: 'string' }}
      isMultiSelect
      selectedRows={groups}
      onChangeSelectedRows={(rows) => setGroups(rows as typeof GROUPS)}
    />
  );
}

async function measureTicks() {
  const findBoxes = () => document.querySelectorAll<HTMLElement>('tbody input[type="checkbox"]');
  while (findBoxes().length < 200) await nextFrame();
  return timeEach([...findBoxes()].slice(0, 15).map((box) => () => box.click()));
}

async function countFramesToPopup() {
  document.querySelector<HTMLElement>('button[aria-label^="Browse"]')?.click();
  for (let frames = 1; ; frames++) {
    await nextFrame();
    const popup = document.querySelector('[role="dialog"]');
    if (popup) return `${frames} frames`;
  }
}

// Measurements of a lookup with 5,000 selected groups, which `npm run bench` runs and prints.
Object.assign(window, {
  measurements: {
    'A tick among 200 rows, 5,000 chosen': measureTicks,
    'A key in the field that holds them'() {
      // Hides the table, which would otherwise be laid out at each key press, too.
      flushSync(() => show(false));
      return measureTyping('groups', 'harbor');
    },
    'Browse until its frame is there': countFramesToPopup,
  },
});

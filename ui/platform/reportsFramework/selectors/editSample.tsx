import { useState } from 'react';
import { render } from 'vitest-browser-react';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { loadedSelectors } from '../model/selectors/selectorsTransform';
import { SelectorEditor } from './editors/SelectorEditor';
import type { SelectorSamples } from './kinds/SelectorSample';
import type { EditedParameters } from './SelectorProps';

/** For tests: renders the field for a report's parameter with stored values, and returns all changes. */
export async function editSample(
  samples: SelectorSamples,
  type: string,
  parameters: Record<string, unknown>,
) {
  const reports: EditedParameters[] = [];
  const { options, label = type } = samples[type] ?? {};
  const definition = { name: type, type, label, is_visible: true, options, parameters: {} };
  const [first = definition] = loadedSelectors([definition], [{ name: type, parameters }]);

  function Edited() {
    const [selector, setSelector] = useState<ReportSelector>(first);
    return (
      <SelectorEditor
        selector={selector}
        onChange={(_, changed) => {
          reports.push(changed);
          setSelector({ ...selector, parameters: changed });
        }}
      />
    );
  }
  // The key mounts a new field if a test renders a second type of parameter.
  await render(<Edited key={type} />);
  return { reports, last: () => reports.at(-1) };
}

import { useState } from 'react';
import { wrapper } from '../../core/react/wrapper';

let lastNumber = 0;

/** Tells the popups of a report from those of another one that is shown beside it. */
export const WithUniqueReportInstanceId = wrapper('WithUniqueReportInstanceId', () => {
  const [uniqueReportInstanceId] = useState(() => {
    lastNumber += 1;
    return `___${Date.now()}___${lastNumber}`;
  });
  return { uniqueReportInstanceId };
});

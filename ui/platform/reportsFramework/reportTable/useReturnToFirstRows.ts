import { useEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { deepEqual } from '../../runtime/objects/objectUtils';
import { useReport } from '../api/useReport';
import type { ReportState } from '../model/ReportState';

/** Whoever sorts, groups or filters a report wants to see the first rows of what comes. */
export function useReturnToFirstRows(onShow: () => void) {
  const show = useEvent(onShow);
  const asked = useReport(({ sorting, groups, filters, custom_filter, selectors }) => ({
    sorting,
    groups,
    filters,
    custom_filter,
    selectors,
  }));
  const known = useRef(asked);
  useEffect(() => {
    const isSame = deepEqual(toAnswerable(known.current), toAnswerable(asked));
    known.current = asked;
    if (!isSame) show();
  }, [asked, show]);
}

type Asked = Pick<ReportState, 'selectors'>;

/** Without what a parameter offers, which may come later. */
const toAnswerable = <Question extends Asked>({ selectors, ...others }: Question) => ({
  ...others,
  parameters: selectors?.map(({ parameters }) => parameters),
});

import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import './Level.css';
import './texts';

interface LevelProps {
  /** The index of the sort level or group level, from 0. */
  level: number;
  /** Buttons beside the field of a sort level or group level. */
  actions: ReactNode;
  children: ReactNode;
  /** Shown below the field and the buttons of a sort level or group level. */
  details?: ReactNode;
}

export const getLevelLabel = (level: number) => localize('reports.level', [level + 1]);

/** One of several levels by which a report is sorted or grouped: the field for its column, and buttons. */
export const Level = ({ level, actions, children, details }: LevelProps) => (
  // biome-ignore lint/a11y/useSemanticElements: a fieldset can't be laid out like this in all browsers.
  <div className="c-report-level" role="group" aria-label={getLevelLabel(level)}>
    <div className="c-report-level__field">{children}</div>
    <div className="c-report-level__actions">{actions}</div>
    {details && <div className="c-report-level__details">{details}</div>}
  </div>
);

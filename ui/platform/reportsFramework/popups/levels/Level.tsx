import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import './Level.css';
import './texts';

interface LevelProps {
  /** From 0. */
  level: number;
  /** Stands beside the field. */
  actions: ReactNode;
  children: ReactNode;
  /** Stands below both. */
  details?: ReactNode;
}

export const getLevelLabel = (level: number) => localize('reports.level', [level + 1]);

/** One of several levels by which a report is sorted or grouped: its column, and what goes with that. */
export const Level = ({ level, actions, children, details }: LevelProps) => (
  // biome-ignore lint/a11y/useSemanticElements: a fieldset can't be laid out like this in all browsers.
  <div className="c-report-level" role="group" aria-label={getLevelLabel(level)}>
    <div className="c-report-level__field">{children}</div>
    <div className="c-report-level__actions">{actions}</div>
    {details && <div className="c-report-level__details">{details}</div>}
  </div>
);

/*
 * Fills the shared card frame for a chart: it builds the heading, calls the optional render
 * functions for the other slots and passes the chart through as children. The heading carries the
 * `data-chart-title` attribute, by which printing finds the title and copies it. Whether the title
 * is text or a button depends on the click handler alone; the single-chart flag then picks the
 * kind of button.
 */
import type { ReactNode } from 'react';
import { IconButton } from '../../components/buttons/IconButton';
import '../../components/links/SimpleLink.css';
import { CardLayout } from './CardLayout';

interface ChartCardProps {
  title?: string;
  /** Use 2 if no heading stands between the page's title and the card. */
  headingLevel?: 2 | 3;
  onTitleClick?: () => void;
  /**
   * Rendered inside the heading, so the printed copy of the title contains it too.
   */
  renderTitleRightElement?: () => ReactNode;
  renderActions?: () => ReactNode;
  renderFilters?: () => ReactNode;
  renderTag?: () => ReactNode;
  children?: ReactNode;
  /** Whether the chart is the only one on its page. */
  isSingleChartMode?: boolean;
  className?: string;
}

/** A card with a chart below its title. The title is printed with the chart. */
export const ChartCard = ({
  title,
  headingLevel = 3,
  onTitleClick,
  renderTitleRightElement,
  renderActions,
  renderFilters,
  renderTag,
  children,
  isSingleChartMode,
  className,
}: ChartCardProps) => {
  // `as const` keeps the type at `h2` or `h3`, and the capital letter makes JSX read the name as a
  // variable, not as an HTML tag.
  const Heading = `h${headingLevel}` as const;
  return (
    <CardLayout
      cardTitle={
        <Heading className="c-chart-card__title" title={title} data-chart-title="">
          <div className="c-chart-card__title-text">
            <Title
              title={title}
              onTitleClick={onTitleClick}
              isSingleChartMode={isSingleChartMode}
            />
          </div>
          {renderTitleRightElement && (
            <div className="c-chart-card__title-right-elem">{renderTitleRightElement()}</div>
          )}
        </Heading>
      }
      tag={renderTag?.()}
      actions={renderActions?.()}
      filters={renderFilters?.()}
      className={className}
      isSingleChartMode={isSingleChartMode}
    >
      {children}
    </CardLayout>
  );
};

function Title({
  title,
  onTitleClick,
  isSingleChartMode,
}: Pick<ChartCardProps, 'title' | 'onTitleClick' | 'isSingleChartMode'>) {
  // Without a handler the title stays plain text, so that it takes no keyboard focus.
  if (!onTitleClick) return title;
  if (isSingleChartMode) {
    return (
      <IconButton
        iconName="icon-reports"
        trackingId="d6c68d62-0722-4d1c-869b-b1e4cd3e2ee2"
        onClick={onTitleClick}
      >
        {title}
      </IconButton>
    );
  }
  return (
    <button
      type="button"
      className="btn-inline"
      data-tracking-id="2cb31bd8-84f3-4256-830c-0699cf0bd7c8"
      onClick={onTitleClick}
    >
      {title}
    </button>
  );
}

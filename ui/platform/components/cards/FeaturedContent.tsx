/*
 * Renders the prominent content of a card: an image, an image with a label, a text or the progress
 * of a period. FeaturedContent is the container, and the variants are attached to it as
 * properties. Only the progress calculates something: it reads its dates, counts the days and
 * writes the period below the number.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { formatPattern, INVALID_DATE } from '../../core/dates/datePatterns';
import { type DateInput, readDateValue, toMoment } from '../../core/dates/dateValues';
import { localizePattern } from '../../core/dates/localizePattern';
import { classNames } from '../../core/dom/domUtils';
import './FeaturedContent.css';
import './texts';

interface ImageFeaturedProps {
  src: string;
  alt: string;
}

const ImageFeatured = ({ src, alt }: ImageFeaturedProps) => (
  <div className="c-featured-content__image">
    <img src={src} alt={alt} />
  </div>
);

const ImageWithLabelFeatured = ({
  src,
  alt,
  label,
}: ImageFeaturedProps & { label?: ReactNode }) => (
  <div className="c-featured-content__img-with-label">
    <img src={src} alt={alt} />
    <div className="c-featured-content__img-with-label-text">{label}</div>
  </div>
);

/**
 * Each option becomes a class, such as `m-large` for the size "large". An omitted option adds
 * none, which leaves the style sheet's default.
 */
interface TextFeaturedProps {
  size?: 'large' | 'small';
  align?: 'left' | 'center' | 'right';
  color?: 'grey';
  children?: ReactNode;
}

const TextFeatured = ({ size, align, color, children }: TextFeaturedProps) => (
  <div
    className={classNames(
      'c-featured-content__text',
      size && `m-${size}`,
      align && `m-${align}`,
      color && `m-${color}`,
    )}
  >
    {children}
  </div>
);

interface TimeProgressFeaturedProps {
  /**
   * The day up to which is counted. `to` is only displayed, so a value after the end of the period
   * isn't capped.
   */
  currentValue: DateInput;
  from: DateInput;
  to: DateInput;
  /** The pattern in which the period's dates are written. */
  format?: string;
}

/** How many days of a period are over. */
function TimeProgressFeatured({
  currentValue,
  from,
  to,
  format = localizePattern('MMM D, YYYY'),
}: TimeProgressFeaturedProps) {
  const days = countDays(from, currentValue);
  // An unreadable date is replaced by the text for invalid dates, so the other end of the period
  // still appears.
  const write = (value: DateInput) => {
    const date = readDateValue(value);
    return date ? formatPattern(toMoment(date), format) : INVALID_DATE;
  };
  return (
    <div className="c-featured-content__time-progress">
      <div className="c-featured-content__current-days">
        {days}{' '}
        <span className="c-featured-content__current-suffix">
          {localize(days === 1 ? 'core.dayOfOne' : 'core.daysOfSeveral', [days])}
        </span>
      </div>
      <div className="c-featured-content__date-range">
        {write(from)} - {write(to)}
      </div>
    </div>
  );
}

/**
 * `largestUnit` keeps months from being split off: November 2 to January 15 is 74 days, not 2
 * months and 13 days. The same day gives 0. If a date can't be read, its empty value is returned
 * without a calculation.
 */
function countDays(from: DateInput, to: DateInput) {
  const [start, end] = [readDateValue(from), readDateValue(to)];
  return start && end && toMoment(start).until(toMoment(end), { largestUnit: 'days' }).days;
}

/** The most prominent content of a card, such as an image or a short text. */
export const FeaturedContent = ({ children }: { children?: ReactNode }) => (
  <div className="c-featured-content">{children}</div>
);
// Makes the variants available as tags such as `FeaturedContent.Text`.
FeaturedContent.Image = ImageFeatured;
FeaturedContent.ImageWithLabel = ImageWithLabelFeatured;
FeaturedContent.Text = TextFeatured;
FeaturedContent.TimeProgress = TimeProgressFeatured;

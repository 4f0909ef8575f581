import { escapeText } from '../../core/text/escapeText';
import type { Chart } from '../Chart';
import type { DataLabelOptions } from '../ChartOptions';
import { type ChartModel, getAmount, type PointModel } from '../model/ChartModel';
import { formatTemplate, writeNumber } from '../model/formatTemplate';
import { readMarkup, type TextPiece, toPlainLabel } from '../model/markup';
import { layOver, readNumber } from '../model/values';
import type { Look } from './look';
import { LABEL_SIZE } from './measureText';

/** A point's label as markup. */
export function writeLabel(
  chart: Chart,
  model: ChartModel,
  point: PointModel,
  labels: DataLabelOptions[],
) {
  const { series } = point;
  const { lang } = model.options;
  return labels
    .map(({ formatter, format }) => {
      if (typeof formatter === 'function') return String(formatter({ chart, series, point }) || '');
      if (format) return formatTemplate(format, { ...point, point, series }, lang);
      const isNamed = ['pie', 'treemap', 'wordcloud'].includes(series.type);
      const amount = getAmount(point);
      if (isNamed) return escapeText(point.key);
      return amount === null ? '' : escapeText(writeNumber(amount, lang));
    })
    .filter(Boolean)
    .join('<br>');
}

interface RichStyle {
  fontWeight?: number;
  color?: string;
}

/** Turns markup into the rich text of the charting library, and collects the styles that it uses. */
export class RichTexts {
  readonly styles: Record<string, RichStyle> = {};
  private isRich = false;

  constructor(private readonly markups: string[]) {
    this.isRich = markups.some((markup) =>
      readMarkup(markup).some(({ isBold, color }) => isBold || color),
    );
  }

  get rich() {
    return this.isRich ? this.styles : undefined;
  }

  /** The labels as plain texts, without bold and colour. */
  get plain() {
    return this.markups.map(toPlainLabel);
  }

  list() {
    return this.markups.map((markup) => readMarkup(markup).map(this.write).join(''));
  }

  private write = ({ text, isBold, color }: TextPiece) => {
    if (!this.isRich) return text;
    const names = Object.keys(this.styles);
    const style = { ...(isBold && { fontWeight: 650 }), ...(color && { color }) };
    const known = names.find(
      (name) =>
        this.styles[name]?.color === color && Boolean(this.styles[name]?.fontWeight) === !!isBold,
    );
    const name = known ?? `s${names.length}`;
    this.styles[name] = style;
    // Rich text can't contain a closing brace, and line breaks have to stand between its parts.
    return text.replace(/[^}\n]+/g, (part) => `{${name}|${part}}`);
  };
}

/** The colour and size of data labels. Black stands for a colour that suits the background. */
export function toLabelStyle(labels: DataLabelOptions[], look: Look) {
  const { color, fontSize, fontWeight } = layOver(...labels.map(({ style }) => style));
  const size = Number.parseFloat(String(fontSize ?? ''));
  return {
    fontFamily: look.font,
    fontSize: size >= 6 && size <= 40 ? Math.max(size, 11) : LABEL_SIZE - 1,
    fontWeight: readNumber(fontWeight) ?? (fontWeight === 'bold' ? 650 : 500),
    ownColor: color === 'black' || color === '#000000' ? undefined : color,
  };
}

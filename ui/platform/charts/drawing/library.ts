import { BarChart, CustomChart, LineChart, PieChart, ScatterChart } from 'echarts/charts';
import {
  GraphicComponent,
  GridComponent,
  LegendComponent,
  TooltipComponent,
} from 'echarts/components';
import { init, setPlatformAPI, use } from 'echarts/core';
import { LabelLayout } from 'echarts/features';
import { SVGRenderer } from 'echarts/renderers';
import LRU from 'zrender/lib/core/LRU.js';
import { measureText } from './measureText';

let isReady = false;

/** Starts a drawing in an element. Without an element, the drawing can only be exported. */
export function startDrawing(element: HTMLElement | null, width: number, height: number) {
  if (!isReady) {
    use([
      BarChart,
      CustomChart,
      LineChart,
      PieChart,
      ScatterChart,
      GraphicComponent,
      GridComponent,
      LegendComponent,
      TooltipComponent,
      LabelLayout,
      SVGRenderer,
    ]);
    guardCaches();
    setPlatformAPI({ measureText: (text, font) => ({ width: measure(text, font) }) });
    isReady = true;
  }
  return init(element, null, { renderer: 'svg', ssr: !element, width, height });
}

/** The charting library measures the height of lines by this character, which some fonts don't have. */
const WIDE_SIGN = '国';

const measure = (text: string, font = '12px sans-serif') =>
  text === WIDE_SIGN ? Number(/([\d.]+)px/.exec(font)?.[1] ?? 12) : measureText(text, font);

/**
 * The charting library caches the widths of texts in plain objects, with the texts as keys. Without a prefix,
 * a category named "__proto__" would change the prototype of all objects in the page.
 */
function guardCaches() {
  const { get, put } = LRU.prototype;
  LRU.prototype.get = function (key) {
    return get.call(this, `=${key}`);
  };
  LRU.prototype.put = function (key, value) {
    return put.call(this, `=${key}`, value);
  };
}

export type Drawing = ReturnType<typeof startDrawing>;

import { BarChart, CustomChart, LineChart, PieChart, ScatterChart } from 'echarts/charts';
import {
  GraphicComponent,
  GridComponent,
  LegendComponent,
  TooltipComponent,
} from 'echarts/components';
import { init, use } from 'echarts/core';
import { LabelLayout } from 'echarts/features';
import { SVGRenderer } from 'echarts/renderers';
import LRU from 'zrender/lib/core/LRU.js';

let isReady = false;

/** A drawing in an element, or one that is only written. */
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
    isReady = true;
  }
  return init(element, null, { renderer: 'svg', ssr: !element, width, height });
}

/**
 * The package remembers the widths of texts in plain records, by the texts themselves: a category named
 * "__proto__" would change the prototype of all objects in the page.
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

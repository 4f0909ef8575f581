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
    isReady = true;
  }
  return init(element, null, { renderer: 'svg', ssr: !element, width, height });
}

export type Drawing = ReturnType<typeof startDrawing>;

import { AnswerCache } from '../AnswerCache';
import { DataService } from '../DataService';
import {
  type ExpressionGroup,
  type ExpressionItemDto,
  ExpressionsTransformer,
} from './ExpressionsTransformer';
import { EXPRESSION_CONSTANTS } from './expressionConstants';

/** The current result of a date expression, or its errors. Without both, the expression is invalid. */
export interface DateExpressionReply {
  result?: string;
  messages?: readonly { text: string }[];
}

const { DEFAULT_BUILDER_TYPE, DATE_EXPRESSION_TYPE } = EXPRESSION_CONSTANTS;
const { EXPRESSIONS_URL, FUNCTIONS_URL, EXECUTION_URL } = EXPRESSION_CONSTANTS;

/** Errors are shown beside the expression, so no dialog opens. */
const service = new DataService({ isReturnErrors: true });
const QUIET = { canShowOfflineModal: false };
const catalogues = new AnswerCache<ExpressionGroup[]>();

const readCatalogue = (url: string, type: string) =>
  catalogues.read(`${url} ${type}`, async () => {
    const query = { type: encodeURIComponent(type) };
    const { items } = await service.read<{ items: ExpressionItemDto[] }>(
      url,
      query,
      undefined,
      QUIET,
    );
    return ExpressionsTransformer.transformFunctions(items);
  });

/** Loads the variables and functions for expressions, which are cached, and evaluates expressions. */
export const ExpressionsService = {
  getExpressions: (isFunctionList?: boolean, builderType?: string) =>
    isFunctionList
      ? ExpressionsService.getFunctions(builderType)
      : ExpressionsService.getExpressionsList(builderType),

  getExpressionsList: (builderType: string = DEFAULT_BUILDER_TYPE) =>
    readCatalogue(EXPRESSIONS_URL, builderType),

  getFunctions: (builderType: string = DEFAULT_BUILDER_TYPE) =>
    readCatalogue(FUNCTIONS_URL, builderType),

  getUpdatedDate: (expression: string, builderType: string = DEFAULT_BUILDER_TYPE) =>
    service.put<DateExpressionReply>(
      EXECUTION_URL,
      { expression, type: DATE_EXPRESSION_TYPE, builderType },
      undefined,
      QUIET,
    ),
};

/** The types of data that users can distinguish in a report. */
export const ReportColumnDataType = {
  STRING: 'STRING',
  DATE: 'DATE',
  TIME: 'TIME',
  TIME_AMOUNT: 'TIME_AMOUNT',
  NUMERIC: 'NUMERIC',
  BOOLEAN: 'BOOLEAN',
  MONEY: 'MONEY',
  INT: 'INT',
  SSN: 'SSN',
  IMAGE: 'IMAGE',
} as const;
export type ReportColumnDataType = keyof typeof ReportColumnDataType;

/** The service's names of data types. Upper and lower case matter. */
export const ServerDataType = {
  char: 'char',
  varchar: 'varchar',
  boolean: 'boolean',
  double: 'double',
  float: 'float',
  date: 'date',
  Date: 'Date',
  int: 'int',
  time_ms: 'time(ms)',
  zmoney: 'zmoney',
  smalldatetime: 'smalldatetime',
  smalldate: 'smalldate',
  string: 'string',
  String: 'String',
  time: 'time',
  timestamp: 'timestamp',
  ss: 'ss',
  timeOfDay: 'timeOfDay',
  long: 'long',
  enum: 'enum',
  id: 'Id',
  image: 'image',
} as const;
export type ServerDataType = (typeof ServerDataType)[keyof typeof ServerDataType];

/** What a view shows: its table, its charts or those of the pivot explorer, or table and charts. */
export const ReportDataMode = {
  DATA: 'DATA',
  CHARTS: 'CHARTS',
  DATA_CHARTS: 'DATA_CHARTS',
  PIVOT_CHARTS: 'PIVOT_CHARTS',
  DATA_PIVOT_CHARTS: 'DATA_PIVOT_CHARTS',
} as const;
export type ReportDataMode = keyof typeof ReportDataMode;

/** With whom a view is shared. */
export const SettingsAccessType = {
  COMPANY_DEFAULT: 'COMPANY_DEFAULT',
  SYSTEM: 'SYSTEM',
  COMPANY: 'COMPANY',
  PUBLIC: 'PUBLIC',
  PERSONAL: 'PERSONAL',
} as const;
export type SettingsAccessType = keyof typeof SettingsAccessType;

/** The only side to which a column can be pinned. */
export const FreezeSide = { LEFT: 'LEFT' } as const;
export type FreezeSide = keyof typeof FreezeSide;

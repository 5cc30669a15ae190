export * from './table1';
export * from './table3';
export * from './table4';
export * from './table6';
export * from './table7';
export * from './table8';
export * from './wallControlTables';

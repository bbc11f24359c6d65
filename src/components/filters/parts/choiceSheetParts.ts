// All that a sheet of choices needs only once it is open, as one piece of code.
export { ConditionFilterOptions } from '../ConditionFilterOptions';
export { SortingOptions } from '../SortingOptions';
export { StoreFilterOptions } from '../StoreFilterOptions';
export { ChoiceSheetFrame } from './ChoiceSheetFrame';
export { ManagePreferences } from './ManagePreferences';

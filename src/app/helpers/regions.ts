/** Countries for which screens have rules of their own. */
export const PAKISTAN = 167;
export const UNITED_STATES = 233;

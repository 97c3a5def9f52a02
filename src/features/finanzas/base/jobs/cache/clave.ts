/**
 * The storage key under which the finance snapshot is written and read.
 */
export const FINANCE_CACHE_KEY = 'finance-rq-cache';

/*
 * Declares the routes of the drive-offer packs, for buyers and for agents. Each entry ties a route
 * name to a function that requires its module when called, so a screen's code isn't loaded just
 * because this table is. The type arguments say which params a route takes, and needs names the
 * one it can't do without.
 */
import {route} from '../core/routes/routes';
import type {Row} from '../core/servers/lists';

/**
 * Shared, together with also, by the routes below except SpecialPackCustomerScreen, which is
 * declared without either.
 */
const who = 'member';
const also = ['business'] as const;

/** Operators' drive-offer packs, for buyers and for the agents who sell them. */
// prettier-ignore
export const packRoutes = {
  SpecialPackCustomerScreen: route({screen: () => require('./SpecialPackCustomerScreen').SpecialPackCustomerScreen}),
  SpecialPackSellerOrderScreen: route<{item: Row}>({screen: () => require('./order').SpecialPackSellerOrderScreen, who, needs: ['item'], also}),
  RechargeSpecialPackTabScreen: route<{tab?: 'packs' | 'pending' | 'finished'} | undefined>({
    // The params may be left out entirely. The step with which a buyer confirms a pack opens this
    // route with tab 'finished'.
    screen: () => require('./RechargeSpecialPackTabScreen').RechargeSpecialPackTabScreen, who, also,
  }),
  SpecialPackHistoryScreen: route({screen: () => require('./SpecialPackHistoryScreen').SpecialPackHistoryScreen, who, also}),
  SpecialPackHistoryDetailsScreen: route<{item: Row}>({screen: () => require('./SpecialPackHistoryDetailsScreen').SpecialPackHistoryDetailsScreen, who, needs: ['item'], also}),
  SpecialPackSellerApplication: route({screen: () => require('./SpecialPackSellerApplication').SpecialPackSellerApplication, who, also}),

  SpecialPackSellerForm: route({screen: () => require('./SpecialPackSellerForm').SpecialPackSellerForm, who, also}),
  SpecialPackSellerDashboard: route<{tab?: 'pending' | 'finished' | 'packs'; shelf?: 'active' | 'inactive'} | undefined>({
    // The pack forms come here with tab 'packs' and a shelf after saving, so these names have to
    // match what openShelf passes.
    screen: () => require('./SpecialPackSellerDashboard').SpecialPackSellerDashboard, who, also,
  }),
  SpecialPackVendorAddForm: route({screen: () => require('./packForms').SpecialPackVendorAddForm, who, also}),
  SpecialPackVendorEditForm: route<{item: Row}>({screen: () => require('./packForms').SpecialPackVendorEditForm, who, needs: ['item'], also}),
};

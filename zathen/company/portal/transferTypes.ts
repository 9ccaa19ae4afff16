/** The ways in which a company can send money by itself. */
export enum WireACHTabType {
  WireTransfer = "WireTransfer",
  ACHDeposit = "ACHDeposit",
}

import ExpoModulesCore
import UIKit

/// Holds what the next launch is to answer, should the app end now.
private let nextOriginKey = "korvanta.nextLaunchOrigin"

/// Read once in a process, before anything overwrites it.
private let launchOrigin: String = UserDefaults.standard.string(forKey: nextOriginKey) ?? "fresh"

private func noteNextOrigin(_ origin: String) {
  _ = launchOrigin
  UserDefaults.standard.set(origin, forKey: nextOriginKey)
}

public class LaunchOriginModule: Module {
  public func definition() -> ModuleDefinition {
    Name("KorvantaLaunchOrigin")

    Function("getLaunchOrigin") { () -> String in
      return launchOrigin
    }
  }
}

/// iOS tells an app that it is being closed only while it still runs. A suspended one ends without a word,
/// whether the system or the shopper ended it.
public class LaunchOriginSubscriber: ExpoAppDelegateSubscriber {
  // An app that ends in the foreground has crashed, and must not come back to the page that did it.
  public func applicationDidBecomeActive(_ application: UIApplication) {
    noteNextOrigin("fresh")
  }

  public func applicationDidEnterBackground(_ application: UIApplication) {
    noteNextOrigin("no-termination-signal")
  }

  public func applicationWillTerminate(_ application: UIApplication) {
    noteNextOrigin("user-terminated")
  }
}

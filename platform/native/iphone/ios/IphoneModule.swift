// What the app needs of an iPhone and no package offers.
import AVFoundation
import ExpoModulesCore
import UIKit

public final class IphoneModule: Module {
  private var observer: NSObjectProtocol?

  public func definition() -> ModuleDefinition {
    Name("Iphone")

    Events("onRouteChange")

    Function("getOutputs") { () -> [[String: String]] in
      AVAudioSession.sharedInstance().currentRoute.outputs.map {
        ["deviceName": $0.portName, "portType": $0.portType.rawValue]
      }
    }

    OnStartObserving {
      self.observer = NotificationCenter.default.addObserver(
        forName: AVAudioSession.routeChangeNotification, object: nil, queue: .main
      ) { [weak self] _ in
        self?.sendEvent("onRouteChange")
      }
    }

    OnStopObserving {
      if let observer = self.observer {
        NotificationCenter.default.removeObserver(observer)
      }
      self.observer = nil
    }

    AsyncFunction("excludeFromBackup") { (file: URL) in
      var excluded = file
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try excluded.setResourceValues(values)
    }

    AsyncFunction("getIconName") { () -> String? in
      return UIApplication.shared.alternateIconName
    }
    .runOnQueue(.main)

    AsyncFunction("setIconName") { (name: String?, promise: Promise) in
      guard UIApplication.shared.supportsAlternateIcons else {
        throw Exception(name: "IconsNotSupported", description: "This device can't change the app's icon")
      }
      UIApplication.shared.setAlternateIconName(name) { error in
        if let error {
          promise.reject(error)
        } else {
          promise.resolve()
        }
      }
    }
    .runOnQueue(.main)
  }
}
